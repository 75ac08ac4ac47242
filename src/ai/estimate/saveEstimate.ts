import { type FinishedDish, logDish, saveDish } from "@/food/editors/dish/saveDish";
import { keepFoodInLibrary, type LoggedFood } from "@/food/editors/library/keepFoodInLibrary";
import type { LibraryOfferAnswer } from "@/food/editors/library/useLibraryDiffOffer";
import { logFoodEntry } from "@/food/editors/logFoodEntry";
import type { Database } from "@/platform/database/database.types";
import type { AiEstimate, DishEstimate, FoodEstimate } from "@/records/estimate.types";
import { foodNameKey } from "@/records/foodNameKey";
import { ingredientPieces } from "@/records/ingredientPieces";
import { dishEstimateToIngredients } from "./convertEstimate";

export interface SaveOptions {
  tagId: string | null;
  /** What becomes of library foods with the same names. */
  library: LibraryOfferAnswer;
}

interface LogOptions extends SaveOptions {
  /** From `loggingDate`. */
  date: string;
  preservePieces: boolean;
}

/** Logs one entry, also for a dish, and keeps the foods in the library. */
export function persistAiEstimate(
  db: Database,
  estimate: AiEstimate,
  { preservePieces, ...options }: LogOptions,
): Promise<void> {
  const { date, tagId, library } = options;
  if (estimate.type === "dish") {
    return logDish(db, toFinishedDish(estimate, options), estimate.totals, {
      date,
      dishId: undefined,
    });
  }
  const pieces = preservePieces ? ingredientPieces(estimate) : 1;
  return logFoodEntry(db, toLoggedFood(estimate, pieces), {
    date,
    tagId,
    skipLibraryNames: library.keep,
    overwriteId: library.update.get(foodNameKey(estimate.name)),
  });
}

/** Adds a dish to the dishes, and its ingredients to the library. */
export function saveEstimateAsDish(
  db: Database,
  dish: DishEstimate,
  options: SaveOptions,
): Promise<void> {
  return saveDish(db, toFinishedDish(dish, options), undefined);
}

/** A dish goes to the dishes. */
export async function addEstimateToLibrary(
  db: Database,
  estimate: AiEstimate,
  options: SaveOptions,
): Promise<void> {
  if (estimate.type === "dish") return saveEstimateAsDish(db, estimate, options);
  const { library } = options;
  const overwriteId = library.update.get(foodNameKey(estimate.name));
  await keepFoodInLibrary(db, toLoggedFood(estimate, 1), library.keep, overwriteId);
}

function toLoggedFood(food: FoodEstimate, pieces: number): LoggedFood {
  const { name, grams, kcal, protein, fat, carbs, fiber, barcode } = food;
  const totals = { kcal, protein, fat, carbs, fiber };
  return { name, quantity: grams, ...totals, barcode, pieces, macroMode: "portion" };
}

function toFinishedDish(dish: DishEstimate, { tagId, library }: SaveOptions): FinishedDish {
  const ingredients = dishEstimateToIngredients(dish);
  return { name: dish.name, tagId, ingredients, library };
}
