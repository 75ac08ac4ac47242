import { insertActivity } from "@/db/activityEntries";
import { pairSession } from "@/db/events";
import type { Database } from "@/platform/database/database.types";
import { getActivitiesForDate, type IntervalsActivity } from "./api/getActivities";
import { toActivityEntry } from "./toActivityEntry";
import type { IntervalsCredentials } from "./useIntervalsConnection";

interface ActivityDay extends IntervalsCredentials {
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
  for (const activity of activities) changed += await importActivity(db, activity, date);
  return changed;
}

async function importActivity(
  db: Database,
  activity: IntervalsActivity,
  date: string,
): Promise<number> {
  const entry = toActivityEntry(activity, date);
  if (entry.kcal === 0) return 0;
  return db.transaction(async (tx) => {
    const { changes } = await insertActivity(tx, entry);
    // The calendar tells it too, but reading that can fail, and it doesn't reach back to older days.
    if (activity.paired_event_id) await pairSession(tx, activity.paired_event_id, activity.id);
    return changes;
  });
}
