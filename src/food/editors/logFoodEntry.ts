import { insertEntry } from "@/db/tables/entries";
import { keepFoodInLibrary, type LoggedFood } from "@/food/editors/library/keepFoodInLibrary";
import type { Database } from "@/platform/database/database.types";
import { toTotalsColumns } from "@/records/totals";
import { newId } from "@/values/newId";

interface EntryOptions {
  /** From `loggingDate`. */
  date: string;
  tagId?: string | null;
  /** The dish that the food came from. */
  dishId?: string | null;
}

interface LoggingOptions extends EntryOptions {
  /** The library food that takes the values. */
  overwriteId?: string | null;
  /** Names in lower case, whose library foods stay as they are. */
  skipLibraryNames?: ReadonlySet<string> | null;
  keepInLibrary?: boolean;
}

/** Keeps the food in the library, and logs it with a link to there. */
export function logFoodEntry(
  db: Database,
  food: LoggedFood,
  options: LoggingOptions,
): Promise<void> {
  const { keepInLibrary = true, skipLibraryNames, overwriteId } = options;
  return db.transaction(async (tx) => {
    const foodId = keepInLibrary
      ? await keepFoodInLibrary(tx, food, skipLibraryNames, overwriteId)
      : null;
    await insertLoggedFood(tx, food, foodId, options);
  });
}

/** The id is that of the library food. */
export function insertLoggedFood(
  db: Database,
  food: LoggedFood,
  foodId: string | null,
  { date, tagId, dishId }: EntryOptions,
): Promise<void> {
  return insertEntry(db, {
    id: newId(),
    ...toEntryAmounts(food),
    date,
    tag_id: tagId,
    pieces: food.pieces,
    macro_mode: food.macroMode,
    dish_id: dishId,
    food_id: foodId,
  });
}

/** As the log stores them. */
export function toEntryAmounts(food: LoggedFood) {
  return { food_name: food.name, quantity: food.quantity, ...toTotalsColumns(food) };
}
