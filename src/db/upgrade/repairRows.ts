import type { TableName } from "@/db/schema";
import type { Database } from "@/platform/database/database.types";

/** Gives rows that older versions wrote the form that all code relies on. */
export async function repairRows(db: Database): Promise<void> {
  const searches = repairs.map(
    ({ table, where }, position) =>
      `SELECT ${position} AS position WHERE EXISTS (SELECT 1 FROM ${table} WHERE ${where})`,
  );
  const found = await db.all<{ position: number }>(searches.join(" UNION ALL "));
  const due = new Set(found.map(({ position }) => position));
  // Asked for together, so that one that fails keeps none of the others from being made.
  await Promise.all(
    repairs
      .filter((_, position) => due.has(position))
      .map(({ table, set, where }) => db.run(`UPDATE ${table} SET ${set} WHERE ${where}`)),
  );
}

interface Repair {
  table: TableName;
  set: string;
  where: string;
}

/** Reads SQLite's own text for a time, such as "2026-03-05 09:07:00", which sorts apart from ours. */
const isoTime = (time: string) => `strftime('%Y-%m-%dT%H:%M:%fZ', ${time})`;
const NOW = isoTime("'now'");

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

const repairs: Repair[] = [
  ...Object.entries(timeStandIns).map(([table, standIns]) => ({
    table: table as TableName,
    set: `updated_at = coalesce(${["updated_at", ...standIns, "'now'"].map(isoTime).join(", ")})`,
    where: "updated_at IS NULL OR updated_at LIKE '____-__-__ __:__:__'",
  })),
  {
    table: "events",
    set: "fuel_tier = iif(long_event = 1, 'long', 'short')",
    where: "fuel_tier IS NULL",
  },
  {
    table: "profile",
    set: "pre_event_tier = iif(pre_event_long_event = 1, 'long', 'short')",
    where: "pre_event_tier IS NULL",
  },
  {
    table: "dish_ingredients",
    set: `deleted_at = ${NOW}, updated_at = ${NOW}`,
    where: "deleted_at IS NULL AND dish_id IN (SELECT id FROM dishes WHERE deleted_at IS NOT NULL)",
  },
];
