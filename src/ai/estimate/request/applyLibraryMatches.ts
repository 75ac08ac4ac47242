import { fromFoodValues, scaleTotals } from "@/food/portion/per100Of";
import type { FoodLibraryRow } from "@/records/rows.types";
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
    return { name: library.name, grams, ...scaleTotals(fromFoodValues(library), grams / 100) };
  });
}

/** For a label, whose numbers stay as they were read. */
export function withoutLibraryIds(ingredients: unknown): unknown {
  return mapFoods(ingredients, withoutLibraryId);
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

/** The energy follows from the macros, unless there are none: spirits have energy without them. */
function withWholeValues(food: ReceivedFood): ReceivedFood {
  const { grams, kcal: stated, protein, fat, carbs } = food;
  if (!isFiniteNumber(protein) || !isFiniteNumber(fat) || !isFiniteNumber(carbs)) return food;
  if (!isFiniteNumber(grams) || grams <= 0) return food;
  const fiber = isFiniteNumber(food.fiber) ? Math.max(0, food.fiber) : 0;

  const whole = (amount: number) => roundWhole((amount * 100) / grams);
  const [p, f, c, b] = [whole(protein), whole(fat), whole(carbs), whole(fiber)];
  const kcal = roundWhole(caloriesFromMacros(p, f, c, b));
  const hasOtherEnergy = kcal === 0 && isFiniteNumber(stated) && stated > 0;
  const portion = scaleTotals({ kcal, protein: p, fat: f, carbs: c, fiber: b }, grams / 100);
  return { ...food, ...portion, kcal: hasOtherEnergy ? stated : roundWhole(portion.kcal) };
}
