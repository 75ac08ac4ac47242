import { isFiniteNumber, roundWhole } from "./numbers";

/** A form field's text or a number. Text counts up to its first character that is no number. */
export type Grams = string | number;

/** Energy in kcal, not rounded. */
export function caloriesFromMacros(
  protein: Grams,
  fat: Grams,
  carbs: Grams,
  fiber: Grams = "0",
): number {
  const kcal =
    4 * readGrams(protein) + 4 * readGrams(carbs) + 9 * readGrams(fat) + 2 * readGrams(fiber);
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

function readGrams(grams: Grams): number {
  const number = Number.parseFloat(String(grams));
  return isFiniteNumber(number) ? number : 0;
}
