import { readAmount, roundWhole } from "./numbers";

export const KCAL_PER_PROTEIN = 4;
export const KCAL_PER_CARB = 4;
export const KCAL_PER_FAT = 9;
export const KCAL_PER_FIBER = 2;

/** Turns an energy balance into a change of body weight. */
export const KCAL_PER_KG_FAT = 7700;

/** A form field's text or a number. */
export type Grams = string | number;

/** Energy in kcal, not rounded. */
export function caloriesFromMacros(
  protein: Grams,
  fat: Grams,
  carbs: Grams,
  fiber: Grams = "0",
): number {
  const kcal =
    KCAL_PER_PROTEIN * readAmount(protein) +
    KCAL_PER_CARB * readAmount(carbs) +
    KCAL_PER_FAT * readAmount(fat) +
    KCAL_PER_FIBER * readAmount(fiber);
  return Math.max(0, kcal);
}

/** The same in whole kcal, as the text of a form field. */
export function caloriesFromMacrosStr(
  protein: Grams,
  fat: Grams,
  carbs: Grams,
  fiber: Grams = "0",
): string {
  return String(roundWhole(caloriesFromMacros(protein, fat, carbs, fiber)));
}
