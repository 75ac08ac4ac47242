import { getEntryById, updateEntry } from "@/db/entries";
import { keepFoodInLibrary, type LoggedFood } from "@/food/editors/keepFoodInLibrary";
import { insertLoggedFood, toEntryAmounts } from "@/food/editors/logFoodEntry";
import { loggingDate } from "@/food/editors/loggingDate";
import type { Database } from "@/platform/database/database.types";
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
    const ownFoodId = stored?.food_id ?? null;
    const foodId =
      changed.name || changed.values
        ? await keepFoodInLibrary(tx, food, userId, null, ownFoodId)
        : ownFoodId;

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
