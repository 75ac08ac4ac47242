import type { Totals } from "@/records/macros.types";
import type { FoodValues } from "@/records/rows.types";

/** What 100 g contain, when so many grams contain the totals; not rounded. */
export function per100Of(grams: number, totals: Totals): Totals {
  return scaleTotals(totals, grams > 0 ? 100 / grams : 0);
}

export function scaleTotals(totals: Totals, factor: number): Totals {
  return {
    kcal: totals.kcal * factor,
    protein: totals.protein * factor,
    fat: totals.fat * factor,
    carbs: totals.carbs * factor,
    fiber: totals.fiber * factor,
  };
}

/** As the food library stores them. */
export function toFoodValues({ kcal, protein, fat, carbs, fiber }: Totals): FoodValues {
  return {
    kcal_per_100: kcal,
    protein_per_100: protein,
    fat_per_100: fat,
    carbs_per_100: carbs,
    fiber_per_100: fiber,
  };
}

export function fromFoodValues(food: FoodValues): Totals {
  return {
    kcal: food.kcal_per_100,
    protein: food.protein_per_100,
    fat: food.fat_per_100,
    carbs: food.carbs_per_100,
    fiber: food.fiber_per_100,
  };
}
