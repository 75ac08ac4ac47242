import { insertActivity } from "@/db/tables/activityEntries";
import { pairSession } from "@/db/tables/events";
import type { Database } from "@/platform/database/database.types";
import type { IntervalsActivity } from "./api/getActivities";
import { toActivityEntry } from "./toActivityEntry";

/** Logs an activity on a day, unless it burned nothing. Gives 1 if that changed the log. */
export async function importActivity(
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
