import { readAmount } from "@/values/numbers";
import type { WeightInputs } from "./validateWeightInputs";

/** What the parts of the body weigh. */
export interface WeightBreakdown {
  muscleKg: number;
  fatKg: number;
  visceralFatKg: number;
}

/** Null until there is a weight. */
export function computeBreakdown(inputs: WeightInputs): WeightBreakdown | null {
  const weightKg = readAmount(inputs.weight);
  if (weightKg <= 0) return null;
  const toKg = (percent: string) => (readAmount(percent) * weightKg) / 100;
  return {
    muscleKg: toKg(inputs.muscle),
    fatKg: toKg(inputs.fat),
    visceralFatKg: toKg(inputs.visceral),
  };
}
