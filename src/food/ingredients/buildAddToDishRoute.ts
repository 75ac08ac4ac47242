import type { Macros } from "@/records/rows.types";
import { buildRoute } from "@/values/buildRoute";
import type { FromEntriesRow } from "./parseFromEntriesParam";

/** Opens a dish with the food as one more ingredient: one portion, whatever it weighs. */
export function buildAddToDishRoute(
  dishId: string,
  food: Macros & { food_name: string; quantity: number },
): string {
  const ingredient: FromEntriesRow = {
    food_name: food.food_name,
    weight: food.quantity,
    kcal_per_100: food.kcal,
    protein_per_100: food.protein_g,
    fat_per_100: food.fat_g,
    carbs_per_100: food.carbs_g,
    fiber_per_100: food.fiber_g,
    macro_mode: "portion",
  };
  return buildRoute("/add-dish", { id: dishId, fromEntries: JSON.stringify([ingredient]) });
}
