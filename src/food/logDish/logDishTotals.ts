import type { DishIngredientRow } from "@/records/rows.types";
import {
  AMOUNTS,
  EMPTY_TOTALS,
  type Per100Columns,
  portionOf,
  type Totals,
  toPer100Values,
} from "@/records/totals";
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
    const portion = portionOf(weight, toPer100Values(ingredient));
    totals.weight += weight;
    for (const amount of AMOUNTS) totals[amount] += portion[amount];
  }
  return totals;
}
