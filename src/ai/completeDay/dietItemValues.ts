import type { EstimateAmounts } from "@/records/estimate.types";
import { portionOf, toPer100Values, toTotals } from "@/records/totals";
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
  return { name: food.name, grams, ...portionOf(grams, toPer100Values(food)) };
}
