import { updateRows } from "@/db/rows/updateRow";
import type { TableName } from "@/db/schema";
import type { Database } from "@/platform/database/database.types";
import type { DataCategory } from "@/records/dataCategories";
import { INTERNAL_CUT_NUDGE_ID } from "@/records/reminder";
import { DAY_MS, nowIso } from "@/values/dates";
import { tablesOfCategory } from "../allData/tablesOfCategory";
import { IS_OWN_FOOD } from "../tables/foodLibrary";
import { INTERNAL_SEED_UPDATED_AT } from "../tables/reminders";
import { SYNCED_TABLES } from "./changedRows";

/**
 * Makes all live rows of these parts count as changed, so that the next sync sends them. What the app
 * itself added and nobody changed keeps its time: it must not replace what another phone made of it.
 */
export function touchCategoriesForFullSync(
  db: Database,
  categories: readonly DataCategory[],
): Promise<void> {
  const chosen = categories.flatMap((category) => tablesOfCategory[category]);
  const updated_at = nowIso();
  return db.transaction(async (tx) => {
    for (const table of SYNCED_TABLES) {
      // A draft must not replace what is still being typed on another phone.
      if (table === "drafts" || !chosen.includes(table)) continue;
      const isTouched = touchedRows[table] ?? "true";
      const where = `deleted_at IS NULL AND updated_at IS NOT ? AND ${isTouched}`;
      await updateRows(tx, table, { updated_at }, where, [INTERNAL_SEED_UPDATED_AT]);
    }
  });
}

const touchedRows: { [Table in TableName]?: string } = {
  food_library: IS_OWN_FOOD,
  reminders: `id <> '${INTERNAL_CUT_NUDGE_ID}'`,
};

/** Gives the account what was made before it signed in. */
export function claimOrphanedRows(db: Database, accountId: string): Promise<void> {
  return db.transaction(async (tx) => {
    for (const table of SYNCED_TABLES) {
      await tx.run(`UPDATE ${table} SET user_id = ? WHERE user_id IS NULL`, [accountId]);
    }
    // A day that the account has archived already stays without an owner.
    await tx.run("UPDATE OR IGNORE entries_archive SET user_id = ? WHERE user_id = ''", [
      accountId,
    ]);
  });
}

/** Removes what was deleted so long ago that every other device has heard of it. */
export function purgeExpiredTombstones(db: Database, days = 180): Promise<void> {
  const cutoff = new Date(Date.now() - days * DAY_MS).toISOString();
  return db.transaction(async (tx) => {
    for (const table of SYNCED_TABLES) {
      const kept = keptTombstones[table] ?? "false";
      await tx.run(`DELETE FROM ${table} WHERE deleted_at < ? AND NOT (${kept})`, [cutoff]);
    }
  });
}

/** What is seeded into an empty table would come back if the last deleted row went. */
const isLastOf = (table: TableName) =>
  `id = (SELECT id FROM ${table} ORDER BY deleted_at DESC NULLS FIRST LIMIT 1)`;

const keptTombstones: { [Table in TableName]?: string } = {
  profile: "true",
  note: "true",
  entries_archive: "true",
  deficit_phases: isLastOf("deficit_phases"),
  meal_tags: isLastOf("meal_tags"),
  // These ids are made again from the session, the list or the pool that the row came from.
  entries: "id GLOB 'session-done:*'",
  food_library: "id GLOB 'seed:*' OR id GLOB 'community:*'",
  // Races are deleted once their day is over; a plan still shows the one that it was made for.
  events: `EXISTS (SELECT 1 FROM training_plans
    WHERE target_event_id = events.id AND training_plans.deleted_at IS NULL)`,
};
