import { readInParts } from "@/db/rows/readInParts";
import type { Database, SqlValue } from "@/platform/database/database.types";
import { INTERNAL_CUT_NUDGE_ID } from "@/records/reminder";
import type { TableRows } from "@/records/rows.types";
import { getBasketItems } from "../tables/basketItems";
import { IS_OWN_FOOD } from "../tables/foodLibrary";
import { INTERNAL_SEED_UPDATED_AT } from "../tables/reminders";

/** Those whose rows a sync carries. */
export const SYNCED_TABLES = [
  "profile",
  "note",
  "entries",
  "entries_archive",
  "dishes",
  "dish_ingredients",
  "food_library",
  "weight_entries",
  "events",
  "daily_targets",
  "meal_tags",
  "reminders",
  "deficit_phases",
  "drafts",
  "training_plans",
  "training_plan_weeks",
] as const satisfies (keyof TableRows)[];

export type SyncedTable = (typeof SYNCED_TABLES)[number];

/** As they are stored, the deleted ones too. The items are the whole simulation basket. */
export type ChangedRows = { [Table in SyncedTable | "basket_items"]: TableRows[Table][] };

/**
 * What was changed at a time or later; everything without one. One transaction, so that no dish
 * comes without the ingredients that are saved with it.
 */
export function getChangedRows(
  db: Database,
  accountId: string,
  changedFrom: string | null,
): Promise<ChangedRows> {
  return db.transaction(async (tx) => {
    const rows: Partial<Record<SyncedTable, unknown[]>> = {};
    for (const table of SYNCED_TABLES) {
      const { where, values = [] } = sentRows(accountId)[table] ?? { where: "true" };
      rows[table] = await readInParts(
        tx,
        `SELECT * FROM ${table} WHERE ${changedFrom === null ? "true" : "updated_at >= ?"} AND ${where}`,
        changedFrom === null ? values : [changedFrom, ...values],
      );
    }
    return { ...rows, basket_items: await getBasketItems(tx, "simulation") } as ChangedRows;
  });
}

/** Moves the times of changes from one time up to, but without, another. */
export function shiftChangeTimes(
  db: Database,
  from: string,
  before: string,
  byMs: number,
): Promise<void> {
  return db.transaction(async (tx) => {
    for (const table of SYNCED_TABLES) {
      await tx.run(
        `UPDATE ${table} SET updated_at = strftime('%Y-%m-%dT%H:%M:%fZ', updated_at, ?)
         WHERE updated_at >= ? AND updated_at < ?`,
        [`${byMs / 1000} seconds`, from, before],
      );
    }
  });
}

/** Changes that seem to be from after a time get this time. */
export function limitChangeTimes(db: Database, latest: string): Promise<void> {
  return db.transaction(async (tx) => {
    for (const table of SYNCED_TABLES) {
      await tx.run(`UPDATE ${table} SET updated_at = ? WHERE updated_at > ?`, [latest, latest]);
    }
  });
}

type Condition = { where: string; values?: SqlValue[] };

function sentRows(accountId: string): { [Table in SyncedTable]?: Condition } {
  return {
    profile: { where: "deleted_at IS NULL" },
    note: { where: "deleted_at IS NULL" },
    food_library: { where: IS_OWN_FOOD },
    // Every phone has it, until the user changes it.
    reminders: {
      where: "NOT (id = ? AND updated_at IS ?)",
      values: [INTERNAL_CUT_NUDGE_ID, INTERNAL_SEED_UPDATED_AT],
    },
    // A day that was archived without an account may also be in the account's own archive.
    entries_archive: {
      where: `deleted_at IS NULL AND (user_id = ? OR (user_id = '' AND date NOT IN
        (SELECT date FROM entries_archive WHERE user_id = ? AND deleted_at IS NULL)))`,
      values: [accountId, accountId],
    },
  };
}
