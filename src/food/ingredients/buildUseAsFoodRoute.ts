import { fromFoodValues } from "@/food/portion/per100Of";
import type { FoodValues } from "@/records/rows.types";
import { buildRoute } from "@/values/buildRoute";

/** Opens the food editor with one ingredient of a dish; the weight is that of a form field. */
export function buildUseAsFoodRoute(
  ingredient: FoodValues & { food_name: string },
  weight: string,
): string {
  return buildRoute("/add-entry", {
    food: ingredient.food_name,
    weight,
    ...fromFoodValues(ingredient),
    mode: "per100",
    pieces: 1,
    locked: 1,
  });
}
