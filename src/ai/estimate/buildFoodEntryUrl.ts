import type { FoodEstimate } from "@/records/estimate.types";
import { ingredientPieces } from "@/records/ingredientPieces";
import { buildRoute } from "@/values/buildRoute";
import { roundClean } from "@/values/numbers";

interface EntryOptions {
  date?: string;
  tag?: string | null;
}

type EstimatedFood = Omit<FoodEstimate, "type" | "warnings">;

/** Opens the food editor with the whole amount as one portion. */
export function buildFoodEntryUrl(food: EstimatedFood, options: EntryOptions = {}): string {
  return buildUrl(food, 1, options);
}

/** The same with one of the pieces, and their number. */
export function buildSharedEntryUrl(food: EstimatedFood, options: EntryOptions = {}): string {
  const pieces = ingredientPieces(food);
  return buildUrl(food, pieces, { pieces, ...options });
}

function buildUrl(
  food: EstimatedFood,
  divisor: number,
  { pieces, date, tag }: EntryOptions & { pieces?: number },
): string {
  const share = (total: number) => roundClean(total / divisor);
  return buildRoute("/add-entry", {
    food: food.name,
    weight: share(food.grams),
    mode: "portion",
    kcal: share(food.kcal),
    protein: share(food.protein),
    fat: share(food.fat),
    carbs: share(food.carbs),
    fiber: share(food.fiber),
    pieces,
    fromPaste: 1,
    date,
    tag,
  });
}
