import type { DishDraftPayload } from "@/food/drafts/draftPayloads";
import type { LibraryOfferItem } from "@/food/editors/library/useLibraryDiffOffer";
import { foodNameKey } from "@/records/foodNameKey";
import { type IngredientRow, rowKcalPer100, rowsToPayload } from "@/records/ingredientRows";
import { toPer100Values } from "@/records/totals";
import { readAmount } from "@/values/numbers";

interface EditedDish {
  ingredients: readonly IngredientRow[];
  savedDish: DishDraftPayload | null;
  /** What the form was opened with. */
  original: DishDraftPayload | null;
}

/**
 * What the food library is compared with before a dish is saved. An edit leaves the foods alone that
 * the stored dish was made of, since its values may be older than theirs.
 */
export function libraryQuestions({ ingredients, savedDish, original }: EditedDish) {
  const isStored = (row: IngredientRow) =>
    savedDish?.ingredients.some((stored) => isSameIngredient(stored, row)) ?? false;
  const isAdded = (row: IngredientRow) => !isStored(row);

  const settledNames = new Set(
    ingredients.filter(isStored).map(({ food_name }) => foodNameKey(food_name)),
  );
  const items: LibraryOfferItem[] = ingredients.filter(isAdded).flatMap((row) =>
    rowsToPayload([row]).map((food) => ({
      name: food.food_name,
      barcode: food.barcode,
      per100: toPer100Values(food),
      pieceWeight: loggedPieceWeight(row, original),
    })),
  );
  return { items, settledNames };
}

/** The form may have been opened with logged food, and values that nobody has changed since. */
function loggedPieceWeight(row: IngredientRow, original: DishDraftPayload | null): number | null {
  const opened = original?.ingredients.find(({ tempId }) => tempId === row.tempId);
  if (!opened) return null;
  // Another weight rounds the portion anew.
  const isUnchanged = Math.abs(rowKcalPer100(opened) - rowKcalPer100(row)) < 0.5;
  return isUnchanged ? readAmount(opened.weight) || null : null;
}

/** An id is a place in the stored dish, which may have another ingredient since a draft was written. */
function isSameIngredient(one: IngredientRow, other: IngredientRow): boolean {
  return one.tempId === other.tempId && foodNameKey(one.food_name) === foodNameKey(other.food_name);
}
