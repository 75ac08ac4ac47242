import { isImplausible } from "@/ai/estimate/plausibility";
import type { FoodLibraryRow } from "@/records/rows.types";
import { toPer100Values } from "@/records/totals";
import { fmt1 } from "@/values/numbers";

const MAX_CANDIDATES = 40;

/** The library foods whose names resemble a description, the best ones first. */
export function pickLibraryCandidates(
  text: string,
  foods: readonly FoodLibraryRow[],
): FoodLibraryRow[] {
  const wanted = tokensOf(text);
  if (wanted.length === 0) return [];
  return foods
    .map((food) => ({ food, score: scoreOf(food.name, wanted) }))
    .filter(({ food, score }) => score > 0 && !hasImpossibleValues(food))
    .sort((one, other) => other.score - one.score)
    .slice(0, MAX_CANDIDATES)
    .map(({ food }) => food);
}

/** By which an AI service names one of the candidates. */
export function candidateId(index: number): string {
  return `L${index + 1}`;
}

/**
 * Tells an AI service about the candidates, behind the description. It ends in no white space, or it
 * could not be found again in a prompt that was trimmed.
 */
export function buildLibraryBlock(candidates: readonly FoodLibraryRow[]): string {
  if (candidates.length === 0) return "";
  return `\n\n${[HEADING, ...candidates.map(toLine), INSTRUCTION].join("\n")}`;
}

const HEADING =
  "Food library (the user's saved foods, values per 100 g; columns: id | name | kcal | protein | fat | carbs | fiber):";

const INSTRUCTION =
  'When an ingredient is the same food as an item of this library, add "library_id" with the item\'s id to that ingredient, for example "library_id": "L1". A raw or dry item is not the same food as a cooked ingredient. Still estimate its grams and macros as usual: the app replaces the macros with the library\'s values. Leave "library_id" out of every other ingredient.';

function toLine(food: FoodLibraryRow, index: number): string {
  const { kcal_per_100, protein_per_100, fat_per_100, carbs_per_100, fiber_per_100 } = food;
  const values = [kcal_per_100, protein_per_100, fat_per_100, carbs_per_100, fiber_per_100];
  return [candidateId(index), food.name, ...values.map(fmt1)].join(" | ");
}

/** Such as those of a food that was saved in kilojoules: the whole estimate would be refused. */
function hasImpossibleValues(food: FoodLibraryRow): boolean {
  return isImplausible({ grams: 100, ...toPer100Values(food) });
}

/** The part of a name's words that are in the description. */
function scoreOf(name: string, wanted: readonly string[]): number {
  const tokens = tokensOf(name);
  const hits = tokens.filter((token) => wanted.some((word) => isSameWord(token, word)));
  return hits.length / (tokens.length || 1);
}

const STEM_LENGTH = 5;

/** Longer words may have another ending. */
function isSameWord(one: string, other: string): boolean {
  if (Math.min(one.length, other.length) < STEM_LENGTH) return one === other;
  return one.slice(0, STEM_LENGTH) === other.slice(0, STEM_LENGTH);
}

/** The words of three letters or more, without accents. */
function tokensOf(text: string): string[] {
  return text
    .toLowerCase()
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .replaceAll("ł", "l")
    .split(/[^a-z0-9]+/)
    .filter((token) => token.length >= 3);
}
