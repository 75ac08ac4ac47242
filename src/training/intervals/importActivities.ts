import { insertActivity } from "@/db/activityEntries";
import type { Database } from "@/platform/database/database.types";
import { getActivitiesForDate } from "./getActivities";
import { toActivityEntry } from "./toActivityEntry";

interface ActivityDay {
  apiKey: string;
  athleteId: string;
  date: string;
}

/**
 * Logs the activities that the platform has for a day, unless they burned nothing. Gives the number
 * of entries that are new or have changed.
 */
export async function importActivities(
  db: Database,
  { apiKey, athleteId, date }: ActivityDay,
): Promise<number> {
  const activities = await getActivitiesForDate(apiKey, athleteId, date);
  let changed = 0;
  for (const activity of activities) {
    const entry = toActivityEntry(activity, date);
    if (entry.kcal > 0) changed += (await insertActivity(db, entry)).changes;
  }
  return changed;
}
