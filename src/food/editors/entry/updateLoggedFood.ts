import { getEntryById, updateEntry } from "@/db/tables/entries";
import {
  getFoodLibraryItemsByName,
  updateFoodLibraryItem,
  upsertFoodLibraryItem,
} from "@/db/tables/foodLibrary";
import { findByAmounts, findFoodOf } from "@/db/tables/foodSuggestions";
import type { LoggedFood } from "@/food/editors/library/keepFoodInLibrary";
import { insertLoggedFood, toEntryAmounts } from "@/food/editors/logFoodEntry";
import { loggingDate } from "@/food/editors/loggingDate";
import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { EntryRow, FoodLibraryRow } from "@/records/rows.types";
import {
  mapPer100Columns,
  type Per100Columns,
  per100Of,
  toPer100Columns,
  toTotals,
} from "@/records/totals";
import { todayISO } from "@/values/dates";
import type { EntryForm } from "./useEntryForm";

/**
 * Changes an entry, and gives its day. The library follows only if the food itself has changed. An
 * entry that was deleted meanwhile is logged again.
 */
export function updateLoggedFood(
  db: Database,
  id: string,
  food: LoggedFood & Required<Pick<LoggedFood, "pieces" | "macroMode">>,
  { entryDate, tagId, changed }: Pick<EntryForm, "entryDate" | "tagId" | "changed">,
): Promise<string> {
  return db.transaction(async (tx) => {
    const stored = await getEntryById(tx, id);
    const foodId =
      changed.name || changed.values
        ? await changeInLibrary(tx, food, stored)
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
 * New values go to the food that the entry was logged from, and a new name into the library. Another
 * food that has the name already stays as it is: nobody has asked the user about it.
 */
async function changeInLibrary(
  tx: Database,
  food: LoggedFood,
  entry: EntryRow | null,
): Promise<string | null> {
  const source = entry && (await findSource(tx, entry));
  const values = source ? takeNewValues(source, food, entry) : valuesOf(food);
  if (source && foodNameKey(source.name) === foodNameKey(food.name)) {
    await updateFoodLibraryItem(tx, source.id, { ...values, name: source.name });
    return source.id;
  }
  const isKnown = (await getFoodLibraryItemsByName(tx, food.name)).length > 0;
  if (isKnown) return (await findFoodOf(tx, toEntryAmounts(food)))?.id ?? null;
  return upsertFoodLibraryItem(tx, { ...food, ...values });
}

/** The others are rounded in the entry: with 0.1 g in 3 g of it, 100 g can have anything from 2 to 5. */
function takeNewValues(source: FoodLibraryRow, food: LoggedFood, entry: EntryRow): Per100Columns {
  const before = toPer100Columns(per100Of(entry.quantity, toTotals(entry)));
  const now = valuesOf(food);
  // The form has the amounts of 100 g with one decimal, and those of a portion with two.
  const rounding = 0.05 + (0.5 * (food.pieces ?? 1)) / food.quantity;
  return mapPer100Columns((value) =>
    Math.abs(now[value] - before[value]) <= rounding ? source[value] : now[value],
  );
}

function valuesOf(food: LoggedFood): Per100Columns {
  return toPer100Columns(per100Of(food.quantity, food));
}

/**
 * None when the food was corrected in the library since, which the entry's values would undo. Without a
 * link only its values tell an entry's food from others of that name.
 */
async function findSource(tx: Database, entry: EntryRow): Promise<FoodLibraryRow | undefined> {
  const namesakes = await getFoodLibraryItemsByName(tx, entry.food_name);
  const linked = namesakes.find(({ id }) => id === entry.food_id);
  return findByAmounts(linked ? [linked] : namesakes, entry);
}
