import type { FromEntriesRow } from "@/food/ingredients/parseFromEntriesParam";
import type { DishEstimate, EstimateIngredient } from "@/records/estimate.types";
import { ingredientPieces } from "@/records/ingredientPieces";
import { mapTotals, toPer100Columns } from "@/records/totals";
import { buildRoute } from "@/values/buildRoute";
import { roundClean } from "@/values/numbers";

/** Opens the dish editor with the dish as a new one. */
export function buildDishUrl(dish: DishEstimate, { tag }: { tag?: string | null } = {}): string {
  return buildRoute("/add-dish", {
    fromEntries: toRows(dish),
    name: dish.name,
    fromPaste: 1,
    tag,
  });
}

/** Opens a dish of the user's with the ingredients added to it. */
export function buildAddToExistingDishUrl(dishId: string, dish: DishEstimate): string {
  return buildRoute("/add-dish", { id: dishId, fromEntries: toRows(dish), fromPaste: 1 });
}

function toRows({ ingredients }: DishEstimate): string {
  return JSON.stringify(ingredients.map(toRow));
}

/** One piece of it. */
function toRow(food: EstimateIngredient): FromEntriesRow {
  const pieces = ingredientPieces(food);
  const share = (total: number) => roundClean(total / pieces);
  return {
    food_name: food.name,
    weight: share(food.grams),
    ...toPer100Columns(mapTotals(food, share)),
    macro_mode: "portion",
    ...(pieces > 1 && { pieces }),
  };
}
