import { type DishWithIngredients, updateDishIngredientWeights } from "@/db/tables/dishes";
import { getEntryById, updateEntry } from "@/db/tables/entries";
import { logFoodEntry, toEntryAmounts } from "@/food/editors/logFoodEntry";
import type { Database } from "@/platform/database/database.types";
import type { EntryRow } from "@/records/rows.types";
import { scaleTotals } from "@/records/totals";
import type { LogDishTotals } from "./logDishTotals";

interface DishPortion {
  dish: Pick<DishWithIngredients, "id" | "name" | "default_tag_id">;
  totals: LogDishTotals;
  /** The grams that were eaten, by the ids of the ingredients. The dish opens with them next time. */
  weights: Readonly<Record<string, number>>;
  date: string;
}

/** Logs the dish, or rewrites what was logged from it before, if that entry still exists. */
export function saveDishPortion(
  db: Database,
  portion: DishPortion,
  entryId?: string,
): Promise<void> {
  return db.transaction(async (tx) => {
    const entry = entryId ? await getEntryById(tx, entryId) : null;
    if (entry && entry.deleted_at === null) await rewriteEntry(tx, entry, portion);
    else await addEntry(tx, portion);
    await updateDishIngredientWeights(tx, portion.dish.id, portion.weights);
  });
}

/** How often an entry holds the portion that it was logged with. */
export function countPortions({ pieces }: Pick<EntryRow, "pieces">): number {
  return Math.max(pieces ?? 1, 1);
}

function addEntry(tx: Database, { dish, totals, date }: DishPortion): Promise<void> {
  const food = { ...totals, name: dish.name, quantity: totals.weight };
  return logFoodEntry(tx, food, {
    date,
    tagId: dish.default_tag_id,
    dishId: dish.id,
    keepInLibrary: false,
  });
}

async function rewriteEntry(tx: Database, entry: EntryRow, { totals, date }: DishPortion) {
  const pieces = countPortions(entry);
  const quantity = totals.weight * pieces;
  await updateEntry(tx, entry.id, {
    ...toEntryAmounts({ ...scaleTotals(totals, pieces), name: entry.food_name, quantity }),
    tag_id: entry.tag_id,
    pieces,
    macro_mode: "per100",
    date,
  });
}
