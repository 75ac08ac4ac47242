import { insertDish, updateDish } from "@/db/tables/dishes";
import { keepFoodInLibrary, type LoggedFood } from "@/food/editors/library/keepFoodInLibrary";
import type { LibraryOfferAnswer } from "@/food/editors/library/useLibraryDiffOffer";
import { logFoodEntry } from "@/food/editors/logFoodEntry";
import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { DishIngredientPayload } from "@/records/ingredientRows";
import { type Totals, toPer100Values } from "@/records/totals";
import { newId } from "@/values/newId";

/** A dish as it is saved or logged, and what becomes of its ingredients in the library. */
export interface FinishedDish {
  name: string;
  tagId: string | null;
  ingredients: readonly DishIngredientPayload[];
  library: LibraryOfferAnswer;
}

/** Changes the dish with the id, or adds a new one. */
export function saveDish(
  db: Database,
  dish: FinishedDish,
  editedId: string | undefined,
): Promise<void> {
  const { name, tagId, ingredients } = dish;
  const options = { default_tag_id: tagId };
  return db.transaction(async (tx) => {
    if (editedId) await updateDish(tx, editedId, name, ingredients, options);
    else await insertDish(tx, newId(), name, ingredients, options);
    await keepIngredients(tx, dish);
  });
}

/** Logs the whole dish as one food. The stored dish stays as it is. */
export function logDish(
  db: Database,
  dish: FinishedDish,
  total: Totals,
  link: { date: string; dishId: string | undefined },
): Promise<void> {
  const { name, tagId, ingredients } = dish;
  const quantity = ingredients.reduce((sum, { weight }) => sum + weight, 0);
  const food: LoggedFood = { ...total, name, quantity, pieces: 1, macroMode: "per100" };
  return db.transaction(async (tx) => {
    await logFoodEntry(tx, food, { ...link, tagId, keepInLibrary: false });
    await keepIngredients(tx, dish);
  });
}

/** Of two ingredients with one name the first counts: that is the one the user was asked about. */
async function keepIngredients(tx: Database, { ingredients, library }: FinishedDish) {
  const settled = new Set(library.keep);
  for (const { food_name: name, weight, barcode, ...values } of ingredients) {
    // A shared dish may have one of 0 g, which tells nothing about the food.
    if (weight <= 0) continue;
    const key = foodNameKey(name);
    const food = { name, barcode, quantity: 100, ...toPer100Values(values) };
    await keepFoodInLibrary(tx, food, settled, library.update.get(key));
    settled.add(key);
  }
}
