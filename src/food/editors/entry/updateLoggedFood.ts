import { getEntryById, updateEntry } from "@/db/entries";
import { getFoodLibraryItemsByName } from "@/db/foodLibrary";
import { givesAmounts } from "@/db/foodSuggestions";
import { keepFoodInLibrary, type LoggedFood } from "@/food/editors/keepFoodInLibrary";
import { insertLoggedFood, toEntryAmounts } from "@/food/editors/logFoodEntry";
import { loggingDate } from "@/food/editors/loggingDate";
import type { Database } from "@/platform/database/database.types";
import type { EntryRow } from "@/records/rows.types";
import { todayISO } from "@/values/dates";
import type { EntryForm } from "./entryForm.types";

/**
 * Changes an entry, and gives its day. The library follows only if the food itself has changed. An
 * entry that was deleted meanwhile is logged again.
 */
export function updateLoggedFood(
  db: Database,
  id: string,
  food: LoggedFood & { pieces: number; macroMode: EntryForm["macroMode"] },
  { entryDate, tagId, changed }: Pick<EntryForm, "entryDate" | "tagId" | "changed">,
  userId: string | null,
): Promise<string> {
  return db.transaction(async (tx) => {
    const stored = await getEntryById(tx, id);
    const foodId =
      changed.name || changed.values
        ? await keepFoodInLibrary(tx, food, userId, null, stored && (await findFoodId(tx, stored)))
        : (stored?.food_id ?? null);

    if (!stored || stored.deleted_at) {
      const date = loggingDate(entryDate, todayISO());
      await insertLoggedFood(tx, food, foodId, { date, userId, tagId, dishId: stored?.dish_id });
      return date;
    }
    const date = changed.date ? loggingDate(entryDate, todayISO()) : stored.date;
    await updateEntry(tx, id, {
      ...toEntryAmounts(food),
      tag_id: tagId,
      pieces: food.pieces,
      macro_mode: food.macroMode,
      date,
      food_id: foodId,
    });
    return date;
  });
}

/** Without a link to the library only its values tell an entry's food from others of that name. */
async function findFoodId(tx: Database, entry: EntryRow): Promise<string | null> {
  if (entry.food_id) return entry.food_id;
  const namesakes = await getFoodLibraryItemsByName(tx, entry.food_name);
  const food = namesakes.find((namesake) => givesAmounts(namesake, entry)) ?? namesakes[0];
  return food?.id ?? null;
}
