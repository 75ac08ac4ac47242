import type { EstimateAmounts } from "@/records/estimate.types";

export function sumIngredients(foods: readonly EstimateAmounts[]): EstimateAmounts {
  const sum: EstimateAmounts = { grams: 0, kcal: 0, protein: 0, fat: 0, carbs: 0, fiber: 0 };
  for (const food of foods) {
    for (const key of Object.keys(sum) as (keyof EstimateAmounts)[]) sum[key] += food[key];
  }
  return sum;
}
