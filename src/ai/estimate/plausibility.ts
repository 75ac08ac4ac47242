import type { EstimateAmounts } from "@/records/estimate.types";
import type { Totals } from "@/records/totals";
import { caloriesFromMacros } from "@/values/energy";

const MAX_KCAL_PER_100_G = 1000;
const MAX_MACRO_PER_100_G = 105;
/** Labels round, so the macros may weigh a little more than the food. */
const MAX_MACROS_PER_GRAM = 1.1;

/** Whether no food of this weight can have these amounts. The weight itself is checked elsewhere. */
export function isImplausible({
  grams,
  kcal,
  protein,
  fat,
  carbs,
}: Omit<EstimateAmounts, "fiber">): boolean {
  if (grams <= 0) return false;
  const per100 = (amount: number) => (amount * 100) / grams;
  return (
    per100(kcal) > MAX_KCAL_PER_100_G ||
    protein + fat + carbs > MAX_MACROS_PER_GRAM * grams ||
    [protein, fat, carbs].some((macro) => per100(macro) > MAX_MACRO_PER_100_G)
  );
}

/** Services round the three macros to whole grams: a teaspoon of oil, 4.5 g, comes with 5 g of fat. */
const MAX_ROUNDED_UP_GRAMS = 1.5;

/** The macros without what rounding has given them beyond the weight. */
export function fitMacros({
  grams,
  protein,
  fat,
  carbs,
}: Omit<EstimateAmounts, "kcal" | "fiber">): Pick<EstimateAmounts, "protein" | "fat" | "carbs"> {
  const macros = protein + fat + carbs;
  const isRoundedUp = macros > grams && macros <= grams + MAX_ROUNDED_UP_GRAMS;
  const share = isRoundedUp ? grams / macros : 1;
  return { protein: protein * share, fat: fat * share, carbs: carbs * share };
}

/** Whether the energy is far from what the macros give. */
export function atwaterOff({ kcal, protein, fat, carbs, fiber }: Totals): boolean {
  const expected = caloriesFromMacros(protein, fat, carbs, fiber);
  return Math.abs(kcal - expected) > Math.max(50, 0.25 * expected);
}
