import type { EstimateAmounts } from "@/records/estimate.types";
import { toTotals } from "@/records/toTotals";
import type { ResolvedDietItem } from "./resolveDietItem";

interface DietValues extends EstimateAmounts {
  name: string;
}

/** What a proposed food contains. Only for one from outside the library the AI's figures count. */
export function dietItemValues({ item, source }: ResolvedDietItem): DietValues {
  if (source.kind === "dish") {
    const { name, weight, ...totals } = source.dish;
    return { name, grams: weight, ...toTotals(totals) };
  }
  const { grams } = item;
  if (source.kind === "external") {
    const { name, kcal, fat, carbs, protein } = item;
    return { name, grams, kcal, fat, carbs, protein, fiber: 0 };
  }
  const { food } = source;
  const portion = (per100: number) => (per100 * grams) / 100;
  return {
    name: food.name,
    grams,
    kcal: portion(food.kcal_per_100),
    fat: portion(food.fat_per_100),
    carbs: portion(food.carbs_per_100),
    protein: portion(food.protein_per_100),
    fiber: portion(food.fiber_per_100),
  };
}
