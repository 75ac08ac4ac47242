import { insertEntryRow } from "@/db/rows/insertRows";
import { updateRow } from "@/db/rows/updateRow";
import type { Database, RunResult } from "@/platform/database/database.types";
import { parseActivityMetrics } from "@/records/activityMetrics";
import type { EntryRow } from "@/records/rows.types";
import { type ActivityEnergySample, isAssumedCarbs } from "@/records/sessionEnergy";
import { fmt1 } from "@/values/numbers";
import { IS_LIVE_ACTIVITY } from "./liveEntries";

type ActivityValues = Pick<EntryRow, "food_name" | "kcal"> & Partial<Pick<EntryRow, "carbs_g">>;

type NewActivity = ActivityValues &
  Pick<EntryRow, "id" | "date"> &
  Partial<Pick<EntryRow, "source" | "activity_json">>;

/**
 * Adds an activity, or brings a deleted one back. One that is there only takes a new day and metrics,
 * since its name and energy may be the user's own. The result tells whether anything changed.
 */
export function insertActivity(db: Database, activity: NewActivity): Promise<RunResult> {
  const unlessLive = (column: string) =>
    `${column} = iif(deleted_at IS NULL, ${column}, excluded.${column})`;
  return insertOrUpdate(
    db,
    activity,
    `${["food_name", "kcal", "carbs_g"].map(unlessLive).join(", ")},
       (date, activity_json) = (excluded.date, excluded.activity_json)`,
    "(date, activity_json) IS NOT (excluded.date, excluded.activity_json)",
  );
}

/** Writes the activity of a planned session that was done; leaves it alone when it is the same. */
export function upsertSessionDoneEntry(
  db: Database,
  entry: Pick<EntryRow, "id" | "food_name" | "date" | "kcal" | "carbs_g" | "user_id">,
): Promise<RunResult> {
  return insertOrUpdate(
    db,
    entry,
    `(food_name, date, kcal, carbs_g, user_id) =
       (excluded.food_name, excluded.date, excluded.kcal, excluded.carbs_g, excluded.user_id)`,
    `(food_name, date, kcal, carbs_g) IS NOT
       (excluded.food_name, excluded.date, excluded.kcal, excluded.carbs_g)`,
  );
}

export function updateActivity(
  db: Database,
  id: string,
  { food_name, kcal, carbs_g = 0 }: ActivityValues,
): Promise<RunResult> {
  return updateRow(db, "entries", id, { food_name, kcal: fmt1(kcal), carbs_g: fmt1(carbs_g) });
}

export function moveActivity(db: Database, id: string, date: string): Promise<RunResult> {
  return updateRow(db, "entries", id, { date });
}

/** Those of a day that come from the training platform. */
export function listImportedActivities(
  db: Database,
  date: string,
): Promise<Pick<EntryRow, "id" | "activity_json">[]> {
  return db.all(
    `SELECT id, activity_json FROM entries
     WHERE date = ? AND source = 'intervals_icu' AND ${IS_LIVE_ACTIVITY}`,
    [date],
  );
}

export function getActivitiesRange(
  db: Database,
  from: string,
  to: string,
): Promise<{ date: string; name: string; kcal: number }[]> {
  return db.all(
    `SELECT date, food_name AS name, kcal FROM entries
     WHERE date BETWEEN ? AND ? AND ${IS_LIVE_ACTIVITY} ORDER BY date, rowid`,
    [from, to],
  );
}

/** The activities whose sport and duration are known, the earliest first. */
export async function listActivityEnergyHistory(
  db: Database,
  sinceDate: string,
): Promise<ActivityEnergySample[]> {
  const rows = await db.all<Pick<EntryRow, "kcal" | "carbs_g" | "activity_json">>(
    `SELECT kcal, carbs_g, activity_json FROM entries
     WHERE date >= ? AND kcal > 0 AND activity_json IS NOT NULL AND ${IS_LIVE_ACTIVITY}
     ORDER BY date, rowid`,
    [sinceDate],
  );
  return rows.flatMap(({ kcal, carbs_g, activity_json }) => {
    const { sport, movingTimeS, intensityPct } = parseActivityMetrics(activity_json) ?? {};
    if (!sport || !movingTimeS) return [];
    const carbsAssumed = isAssumedCarbs(kcal, carbs_g);
    return [{ sport, movingTimeS, intensityPct, kcal, carbsG: carbs_g, carbsAssumed }];
  });
}

export interface LocalActivityCarbs {
  kcal: number;
  carbsG: number;
  deleted: boolean;
}

/** By the id of the entry; with the deleted ones. */
export async function listLocalActivityCarbs(
  db: Database,
  sinceDate: string,
): Promise<Map<string, LocalActivityCarbs>> {
  const rows = await db.all<Pick<EntryRow, "id" | "kcal" | "carbs_g" | "deleted_at">>(
    `SELECT id, kcal, carbs_g, deleted_at FROM entries
     WHERE date >= ? AND kcal > 0 AND +entry_type = 'activity'`,
    [sinceDate],
  );
  return new Map(
    rows.map(({ id, kcal, carbs_g, deleted_at }) => [
      id,
      { kcal, carbsG: carbs_g, deleted: deleted_at !== null },
    ]),
  );
}

/** An entry that is there takes the changes when it is deleted or differs; it is live afterwards. */
function insertOrUpdate(
  db: Database,
  activity: NewActivity & Partial<Pick<EntryRow, "user_id">>,
  set: string,
  differs: string,
): Promise<RunResult> {
  return insertEntryRow(
    db,
    { source: "manual", ...activity, entry_type: "activity", quantity: 1 },
    { onConflict: { set, where: `deleted_at IS NOT NULL OR ${differs}` } },
  );
}
