import { softDelete } from "@/db/rows/softDelete";
import type { TableName } from "@/db/schema";
import type { Database } from "@/platform/database/database.types";
import { nowIso } from "@/values/dates";
import { attempt } from "./attempt";

/** Gives rows that older versions wrote the form that all code relies on. */
export async function repairRows(db: Database): Promise<void> {
  await attempt(() => repairTimes(db));
  for (const repair of repairs) await attempt(() => db.exec(repair));
  await attempt(() => deleteIngredientsOfDeletedDishes(db));
}

const repairs = [
  `UPDATE events SET fuel_tier = CASE long_event WHEN 1 THEN 'long' ELSE 'short' END
   WHERE fuel_tier IS NULL`,
  `UPDATE profile SET pre_event_tier = CASE pre_event_long_event WHEN 1 THEN 'long' ELSE 'short' END
   WHERE pre_event_tier IS NULL`,
  "DELETE FROM basket_items WHERE basket_type = 'dish'",
];

/** What stands in for a missing `updated_at`, before the current time. */
const timeStandIns: { [Table in TableName]?: string[] } = {
  entries: ["synced_at"],
  profile: [],
  note: [],
  dishes: ["created_at"],
  dish_ingredients: [],
  food_library: ["synced_at", "created_at"],
  weight_entries: ["created_at"],
  daily_targets: [],
  meal_tags: [],
  deficit_phases: [],
  drafts: ["created_at"],
};

/** SQLite's own text for a time, such as "2026-03-05 09:07:00", which sorts apart from ours. */
const IS_SQLITE_TIME = "updated_at LIKE '____-__-__ __:__:__'";

async function repairTimes(db: Database) {
  const tables = Object.keys(timeStandIns) as TableName[];
  const findTables = tables.map(
    (table) => `SELECT '${table}' AS "table" WHERE EXISTS
      (SELECT 1 FROM ${table} WHERE updated_at IS NULL OR ${IS_SQLITE_TIME})`,
  );
  const found = await db.all<{ table: TableName }>(findTables.join(" UNION ALL "));
  for (const { table } of found) await attempt(() => repairTimesOf(db, table));
}

async function repairTimesOf(db: Database, table: TableName) {
  const standIns = [...(timeStandIns[table] ?? []), "?"].join(", ");
  await db.run(
    `UPDATE ${table} SET updated_at = coalesce(updated_at, ${standIns}) WHERE updated_at IS NULL`,
    [nowIso()],
  );
  await db.run(
    `UPDATE ${table} SET updated_at = replace(updated_at, ' ', 'T') || '.000Z'
     WHERE ${IS_SQLITE_TIME}`,
  );
}

function deleteIngredientsOfDeletedDishes(db: Database) {
  return softDelete(
    db,
    "dish_ingredients",
    "deleted_at IS NULL AND dish_id IN (SELECT id FROM dishes WHERE deleted_at IS NOT NULL)",
  );
}
