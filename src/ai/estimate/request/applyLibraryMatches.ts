import { fitMacros } from "@/ai/estimate/plausibility";
import type { FoodLibraryRow } from "@/records/rows.types";
import { portionOf, type Totals, toPer100Values } from "@/records/totals";
import { caloriesFromMacros } from "@/values/energy";
import { isFiniteNumber, roundWhole } from "@/values/numbers";
import { isObject } from "@/values/parseObject";
import { candidateId } from "./libraryCandidates";

/**
 * The ingredients of an AI service's reply. Those that it found in the library get the values from
 * there, the others whole numbers per 100 g. What is wrong with them is left for `readEstimate`.
 */
export function applyLibraryMatches(
  ingredients: unknown,
  candidates: readonly FoodLibraryRow[],
): unknown {
  return mapFoods(ingredients, (food) => {
    const match = findMatch(food, candidates);
    if (!match) return withWholeValues(withoutLibraryId(food));
    const { library, grams } = match;
    return { name: library.name, grams, ...portionOf(grams, toPer100Values(library)) };
  });
}

/** For a label, whose numbers stay as they were read. Services write null for fiber that it doesn't tell. */
export function withLabelValues(ingredients: unknown): unknown {
  return mapFoods(ingredients, (food) => ({ ...withoutLibraryId(food), fiber: food.fiber ?? 0 }));
}

/** The names of the library foods that the reply has used. */
export function matchedLibraryNames(
  ingredients: unknown,
  candidates: readonly FoodLibraryRow[],
): string[] {
  if (!Array.isArray(ingredients)) return [];
  return ingredients.flatMap((food) => {
    const match = isObject(food) ? findMatch(food, candidates) : null;
    return match ? [match.library.name] : [];
  });
}

type ReceivedFood = Record<string, unknown>;

function mapFoods(ingredients: unknown, change: (food: ReceivedFood) => unknown): unknown {
  if (!Array.isArray(ingredients)) return ingredients;
  return ingredients.map((food) => (isObject(food) ? change(food) : food));
}

function findMatch(
  { library_id: id, grams }: ReceivedFood,
  candidates: readonly FoodLibraryRow[],
): { library: FoodLibraryRow; grams: number } | null {
  const library = candidates.find((_, index) => candidateId(index) === id);
  return library && isFiniteNumber(grams) && grams > 0 ? { library, grams } : null;
}

function withoutLibraryId({ library_id, ...food }: ReceivedFood): ReceivedFood {
  return food;
}

/** The energy follows from the macros, except that of alcohol. */
function withWholeValues(food: ReceivedFood): ReceivedFood {
  const { grams, kcal: stated, protein, fat, carbs } = food;
  if (!isFiniteNumber(protein) || !isFiniteNumber(fat) || !isFiniteNumber(carbs)) return food;
  if (!isFiniteNumber(grams) || grams <= 0) return food;
  const fiber = isFiniteNumber(food.fiber) ? Math.max(0, food.fiber) : 0;

  const fit = fitMacros({ grams, protein, fat, carbs });
  const whole = (amount: number) => roundWhole((amount * 100) / grams);
  const [p, f, c, b] = [whole(fit.protein), whole(fit.fat), whole(fit.carbs), whole(fiber)];
  const per100 = { kcal: caloriesFromMacros(p, f, c, b), protein: p, fat: f, carbs: c, fiber: b };
  const portion = portionOf(grams, per100);
  const isAlcoholic = isFiniteNumber(stated) && hasAlcohol(per100, (stated * 100) / grams);
  return { ...food, ...portion, kcal: isAlcoholic ? stated : roundWhole(portion.kcal) };
}

const KCAL_PER_ALCOHOL = 7;

/**
 * Whether alcohol explains the energy of 100 g that the macros don't give. A drink owes a fifth of
 * its energy or more to it, has little protein, and holds the alcohol beside its macros.
 */
function hasAlcohol({ kcal, protein, fat, carbs, fiber }: Totals, statedKcal: number): boolean {
  const alcohol = (statedKcal - kcal) / KCAL_PER_ALCOHOL;
  const fits = alcohol + protein + fat + carbs + fiber <= 100;
  return kcal < 0.8 * statedKcal && protein <= 5 && fits;
}
