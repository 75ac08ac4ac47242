import { roundClean } from "@/records/ingredientRows";
import type { Macros } from "@/records/rows.types";
import { buildRoute } from "@/values/buildRoute";
import type { FromEntriesRow } from "./parseFromEntriesParam";

interface AddedFood extends Macros {
  food_name: string;
  quantity: number;
}

interface RouteOptions {
  barcode?: string | null;
  fromPaste?: boolean;
}

/** Opens a dish with the food as one more ingredient: one portion, whatever it weighs. */
export function buildAddToDishRoute(
  dishId: string,
  food: AddedFood,
  { barcode, fromPaste }: RouteOptions = {},
): string {
  const ingredient: FromEntriesRow = {
    food_name: food.food_name,
    weight: roundClean(food.quantity),
    kcal_per_100: roundClean(food.kcal),
    protein_per_100: roundClean(food.protein_g),
    fat_per_100: roundClean(food.fat_g),
    carbs_per_100: roundClean(food.carbs_g),
    fiber_per_100: roundClean(food.fiber_g),
    macro_mode: "portion",
    ...(barcode && { barcode }),
  };
  const fromEntries = JSON.stringify([ingredient]);
  return buildRoute("/add-dish", { id: dishId, fromEntries, fromPaste: fromPaste ? 1 : null });
}
