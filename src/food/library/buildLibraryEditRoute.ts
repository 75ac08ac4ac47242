import { addEntryRoute } from "@/food/editors/addEntryRoute";
import type { FoodLibraryRow } from "@/records/rows.types";
import { fmt1 } from "@/values/numbers";

/** Opens the editor of a library food. */
export function buildLibraryEditRoute(food: FoodLibraryRow): string {
  const { id, barcode } = food;
  return addEntryRoute(libraryRowToHistoryRow(food), { libraryId: id, barcode });
}

/** 100 g of a library food, as if they had been logged. */
export function libraryRowToHistoryRow(food: FoodLibraryRow) {
  return {
    food_name: food.name,
    quantity: 100,
    kcal: fmt1(food.kcal_per_100),
    protein_g: fmt1(food.protein_per_100),
    fat_g: fmt1(food.fat_per_100),
    carbs_g: fmt1(food.carbs_per_100),
    fiber_g: fmt1(food.fiber_per_100),
    pieces: null,
    macro_mode: "per100",
  } as const;
}
