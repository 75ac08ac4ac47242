import type { ParseKeys } from "i18next";
import { KCAL_PER_CARB } from "@/values/energy";
import { readAmount, roundTo, roundWhole } from "@/values/numbers";

/** Shares of the burned energy that come from carbohydrate, by the effort. */
export const CARBS_PERCENT_PRESETS = [
  { labelKey: "addActivity.carbsPresetLow", value: 18 },
  { labelKey: "addActivity.carbsPresetModerate", value: 43 },
  { labelKey: "addActivity.carbsPresetHigh", value: 62 },
  { labelKey: "addActivity.carbsPresetMax", value: 100 },
] as const;

/** The share that an activity's carbohydrate is of its energy, as the form holds it. */
export function initialCarbsPercent(carbsG: number, kcal: number): string {
  if (!(carbsG > 0 && kcal > 0)) return "";
  return String(roundWhole((carbsG * KCAL_PER_CARB * 100) / kcal));
}

export function computeCarbsPreview(kcalText: string, percentText: string) {
  const kcal = Math.max(0, readAmount(kcalText));
  const percent = Math.max(0, readAmount(percentText));
  const carbsFromKcal = (kcal * percent) / 100;
  return { carbsFromKcal, carbsGrams: roundTo(carbsFromKcal / KCAL_PER_CARB, 2) };
}

interface ActivityInputs {
  description: string;
  kcal: string;
  carbsGrams: number;
}

type CheckedActivity =
  | { ok: true; description: string; kcal: number; carbsG: number }
  | { ok: false; errorKey: ParseKeys };

export function validateActivityInputs(inputs: ActivityInputs): CheckedActivity {
  const description = inputs.description.trim();
  if (!description) return { ok: false, errorKey: "addActivity.missingDescription" };
  const kcal = readAmount(inputs.kcal);
  if (kcal <= 0) return { ok: false, errorKey: "addActivity.enterValidCalorieAmount" };
  return { ok: true, description, kcal, carbsG: Math.max(0, inputs.carbsGrams) };
}
