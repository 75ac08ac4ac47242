import { getEntryById, updateEntry } from "@/db/tables/entries";
import { findByAmounts, findFoodOf } from "@/db/tables/findFoodOf";
import { getFoodLibraryItemsByName, updateFoodLibraryItem } from "@/db/tables/foodLibrary";
import { keepFoodInLibrary, type LoggedFood } from "@/food/editors/library/keepFoodInLibrary";
import { insertLoggedFood, toEntryAmounts } from "@/food/editors/logFoodEntry";
import { loggingDate } from "@/food/editors/loggingDate";
import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { EntryRow, FoodLibraryRow } from "@/records/rows.types";
import { mapTotals, per100Of, toPer100Columns } from "@/records/totals";
import { todayISO } from "@/values/dates";
import { roundClean } from "@/values/numbers";
import type { EntryForm } from "./useEntryForm";
import { withExactAmounts } from "./withExactAmounts";

type EditedFood = LoggedFood & Required<Pick<LoggedFood, "pieces" | "macroMode">>;

/**
 * Changes an entry, and gives its day. The library follows only if the food itself has changed. An
 * entry that was deleted meanwhile is logged again.
 */
export function updateLoggedFood(
  db: Database,
  id: string,
  edited: EditedFood,
  form: Pick<EntryForm, "entryDate" | "tagId" | "changed" | "source">,
): Promise<string> {
  const { entryDate, tagId, changed } = form;
  return db.transaction(async (tx) => {
    const stored = await getEntryById(tx, id);
    const libraryFood = stored && (await findLibraryFood(tx, stored));
    const food = libraryFood ? withExactAmounts(edited, stored, libraryFood, form) : edited;
    const foodId =
      changed.name || changed.values.length > 0
        ? await changeInLibrary(tx, food, libraryFood)
        : (stored?.food_id ?? null);

    if (!stored || stored.deleted_at) {
      const date = loggingDate(entryDate, todayISO());
      await insertLoggedFood(tx, food, foodId, { date, tagId, dishId: stored?.dish_id });
      return date;
    }
    const date = changed.date ? loggingDate(entryDate, todayISO()) : stored.date;
    await updateEntry(tx, id, {
      // The form has them rounded in 100 g.
      ...(changed.amounts ? { ...toEntryAmounts(food), pieces: food.pieces } : stored),
      food_name: food.name,
      tag_id: tagId,
      macro_mode: food.macroMode,
      date,
      food_id: foodId,
    });
    return date;
  });
}

/**
 * The food that the entry was logged from. None when that was corrected in the library since, which the
 * entry's values would undo. Without a link only its values tell an entry's food from others of that name.
 */
async function findLibraryFood(tx: Database, entry: EntryRow): Promise<FoodLibraryRow | undefined> {
  const namesakes = await getFoodLibraryItemsByName(tx, entry.food_name);
  const linked = namesakes.find(({ id }) => id === entry.food_id);
  return findByAmounts(linked ? [linked] : namesakes, entry);
}

/**
 * New values go to the food that the entry was logged from, and a new name into the library. Another
 * food that has the name already stays as it is: nobody has asked the user about it.
 */
async function changeInLibrary(
  tx: Database,
  food: LoggedFood,
  libraryFood: FoodLibraryRow | null | undefined,
): Promise<string | null> {
  if (libraryFood && foodNameKey(libraryFood.name) === foodNameKey(food.name)) {
    const values = toPer100Columns(mapTotals(per100Of(food.quantity, food), roundClean));
    await updateFoodLibraryItem(tx, libraryFood.id, { ...values, name: libraryFood.name });
    return libraryFood.id;
  }
  const isKnown = (await getFoodLibraryItemsByName(tx, food.name)).length > 0;
  if (isKnown) return (await findFoodOf(tx, toEntryAmounts(food)))?.id ?? null;
  return keepFoodInLibrary(tx, food);
}
