import { listImportedActivities } from "@/db/tables/activityEntries";
import type { Database } from "@/platform/database/database.types";
import { parseActivityMetrics } from "@/records/activityMetrics";
import { intervalsActivityIdFromEntryId } from "@/records/intervalsEntryId";
import { getActivitiesForDate, type IntervalsActivity } from "./api/getActivities";
import { followStrays, readActivitiesAround, type Stray } from "./followStrays";
import { importActivity } from "./importActivity";
import type { IntervalsCredentials } from "./useIntervalsConnection";

interface ActivityDay extends IntervalsCredentials {
  date: string;
}

/**
 * Logs the activities that the platform has for a day, unless they burned nothing. Gives the number
 * of entries that are new, have changed or are gone.
 */
export async function importActivities(db: Database, day: ActivityDay): Promise<number> {
  const activities = await getActivitiesForDate(day.apiKey, day.athleteId, day.date);
  const strays = await listStrays(db, day, activities);
  // First, because one that is gone leaves its session to another.
  let changed = await followStrays(db, strays, await readActivitiesAround(day, strays));
  for (const activity of activities) changed += await importActivity(db, activity, day.date);
  return changed;
}

/** Those of another athlete, whose account was connected before, are no strays. */
async function listStrays(
  db: Database,
  { athleteId, date }: ActivityDay,
  listed: readonly IntervalsActivity[],
): Promise<Stray[]> {
  const listedIds = new Set(listed.map(({ id }) => id));
  const entries = await listImportedActivities(db, date);
  return entries.flatMap(({ id, activity_json }) => {
    const activityId = intervalsActivityIdFromEntryId(id);
    const isOwn = parseActivityMetrics(activity_json)?.athleteId === athleteId;
    return activityId && isOwn && !listedIds.has(activityId) ? [{ activityId, date }] : [];
  });
}
