import type { DishIngredientRow } from "@/records/rows.types";
import { EMPTY_TOTALS, type Per100Columns, type Totals } from "@/records/totals";
import { readAmount } from "@/values/numbers";

/** Not rounded. */
export interface LogDishTotals extends Totals {
  /** Grams. */
  weight: number;
}

/** Grams; 0 for whatever is no weight. */
export function parseLogWeight(text: string | null | undefined): number {
  return Math.max(0, readAmount(text ?? ""));
}

/** Of the ingredients that count, at the weights typed for their ids. */
export function computeLogDishTotals(
  ingredients: readonly (Pick<DishIngredientRow, "id"> & Per100Columns)[],
  weights: Readonly<Record<string, string>>,
): LogDishTotals {
  const totals = { ...EMPTY_TOTALS, weight: 0 };
  for (const ingredient of ingredients) {
    const weight = parseLogWeight(weights[ingredient.id]);
    const amount = (per100: number) => (weight * per100) / 100;
    totals.weight += weight;
    totals.kcal += amount(ingredient.kcal_per_100);
    totals.protein += amount(ingredient.protein_per_100);
    totals.fat += amount(ingredient.fat_per_100);
    totals.carbs += amount(ingredient.carbs_per_100);
    totals.fiber += amount(ingredient.fiber_per_100);
  }
  return totals;
}
