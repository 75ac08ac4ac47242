import { type Per100Columns, toPer100Values } from "@/records/totals";
import { buildRoute } from "@/values/buildRoute";

/** Opens the food editor with one ingredient of a dish; the weight is that of a form field. */
export function buildUseAsFoodRoute(
  ingredient: Per100Columns & { food_name: string },
  weight: string,
): string {
  return buildRoute("/add-entry", {
    food: ingredient.food_name,
    weight,
    ...toPer100Values(ingredient),
    mode: "per100",
    pieces: 1,
    locked: 1,
  });
}
