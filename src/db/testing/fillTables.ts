import type { Database } from "@/platform/database/database.types";
import { tableColumns } from "../schema";

const time = "2025-03-05T09:07:00.000Z";

/**
 * Puts one row of the user's into every table of an up-to-date file, and a draft of each kind. Most
 * rows are called after their table.
 */
export async function fillTables(db: Database): Promise<void> {
  await db.exec(`
    INSERT INTO entries (id, food_name, date, kcal, quantity, tag_id, logged_at, updated_at)
      VALUES ('entry', 'Rice', '2025-03-05', 130.5, 100, 'tag', '${time}', '${time}');
    INSERT INTO entries_archive (date, kcal, entry_count, updated_at)
      VALUES ('2024-03-05', 2100.25, 7, '${time}');
    INSERT INTO daily_targets (id, date, kcal_target, updated_at)
      VALUES ('target-2025-03-05', '2025-03-05', 1999.99, '${time}');
    INSERT INTO profile (weight_kg, deficit_kcal, language, cut_breaks_enabled, pre_event_tier,
        intervals_icu_api_key, intervals_icu_athlete_id, updated_at)
      VALUES (70, 300, 'pl', 0, 'ultra', 'icu key', 'i7', '${time}');
    INSERT INTO note (body, updated_at, synced_at) VALUES ('Buy oats', '${time}', '${time}');
    INSERT INTO ai_providers (id, type, label, api_key, created_at)
      VALUES ('provider', 'openai', 'Mine', 'key', '${time}');
    INSERT INTO dishes (id, name, created_at, updated_at)
      VALUES ('dish', 'Soup', '${time}', '${time}');
    INSERT INTO dish_ingredients (id, dish_id, food_name, weight, kcal_per_100, pieces, updated_at)
      VALUES ('dish-ing-0', 'dish', 'Leek', 150, 61, 1.5, '${time}');
    INSERT INTO food_library (id, name, kcal_per_100, barcode, created_at, updated_at)
      VALUES ('seed:rice', 'My rice', 130, '5901234123457', '${time}', '${time}');
    INSERT INTO weight_entries (id, date, weight_kg, fat_pct, created_at, updated_at)
      VALUES ('weight', '2025-03-05', 70.25, 14.5, '${time}', '${time}');
    INSERT INTO meal_tags (id, name, color, sort_order, updated_at)
      VALUES ('tag', 'Supper', 'amber', 9, '${time}');
    INSERT INTO basket_items (id, basket_type, food_name, quantity, kcal, active, created_at)
      VALUES ('item', 'simulation', 'Rice', 100, 130, 0, '${time}');
    INSERT INTO events (id, name, date, is_race, event_json, fuel_tier, long_event, updated_at)
      VALUES ('event', 'Marathon', '2025-06-05', 0, '{"a":1}', 'long', 1, '${time}');
    INSERT INTO deficit_phases (id, cut_id, kind, start_date, kcal, updated_at)
      VALUES ('phase', 'cut', 'deficit', '2025-03-01', 300, '${time}');
    INSERT INTO reminders (id, label, hour, minute, enabled, weekdays, updated_at)
      VALUES ('reminder', 'Eat', 8, 5, 0, '1,3', '${time}');
    INSERT INTO drafts (id, kind, target_id, payload, created_at, updated_at) VALUES
      ('new dish', 'dish', NULL, '{}', '${time}', '${time}'),
      ('edited dish', 'dish', 'dish', '{}', '${time}', '${time}'),
      ('logged dish', 'log-dish', 'dish', '{}', '${time}', '${time}'),
      ('new entry', 'entry', NULL, '{}', '${time}', '${time}'),
      ('edited entry', 'entry', 'entry', '{}', '${time}', '${time}');
    INSERT INTO training_plans (id, target_kind, target_event_id, level, start_date, updated_at)
      VALUES ('plan', 'event', 'event', 'beginner', '2025-03-03', '${time}');
    INSERT INTO training_plan_weeks (id, plan_id, week_index, phase, week_start, updated_at)
      VALUES ('week', 'plan', 0, 'build', '2025-03-03', '${time}');
  `);
  for (const table of Object.keys(tableColumns)) {
    if (!(await db.first(`SELECT 1 FROM ${table}`))) throw new Error(`${table} needs a row here`);
  }
}

/** The tables, and the drafts, out of which rows are gone after the change. */
export async function findLosses(db: Database, change: () => Promise<void>): Promise<Set<string>> {
  const before = await listRows(db);
  await change();
  const after = new Set((await listRows(db)).map(({ row }) => row));
  return new Set(before.filter(({ row }) => !after.has(row)).map(({ name }) => name));
}

async function listRows(db: Database) {
  const tables = Object.keys(tableColumns).map((table) => {
    const id = table === "entries_archive" ? "date" : "id";
    const name = table === "drafts" ? "id" : `'${table}'`;
    return `SELECT ${name} AS name, '${table} ' || ${id} AS row FROM ${table}`;
  });
  return db.all<{ name: string; row: string }>(tables.join(" UNION ALL "));
}
