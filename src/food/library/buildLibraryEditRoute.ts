import { addEntryRoute } from "@/food/editors/addEntryRoute";
import type { FoodLibraryRow } from "@/records/rows.types";
import { mapTotals, toPer100Values, toTotalsColumns } from "@/records/totals";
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
    ...toTotalsColumns(mapTotals(toPer100Values(food), fmt1)),
    pieces: null,
    macro_mode: "per100",
  } as const;
}
