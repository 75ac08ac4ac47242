import { insertActivity } from "@/db/activityEntries";
import { deleteEntryIfLive, getDayEntries } from "@/db/entries";
import { listSessionsOnDate, pairSession } from "@/db/events";
import type { Database } from "@/platform/database/database.types";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import { shiftDay } from "@/values/dates";
import {
  getActivitiesForDate,
  getActivitiesInRange,
  type IntervalsActivity,
} from "./api/getActivities";
import { intervalsActivityIdFromEntryId, intervalsEntryId } from "./intervalsEntryId";
import { toActivityEntry } from "./toActivityEntry";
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
  let changed = 0;
  for (const activity of activities) changed += await importActivity(db, activity, day.date);
  return changed + (await followStrays(db, day, activities));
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

/** One that was moved further is logged again with the day where it is now. */
const DAYS_MOVED = 7;

/**
 * What is logged on a day but no longer listed there was moved, or deleted, as it is when the user
 * splits it in two: its day would count it beside its halves.
 */
async function followStrays(
  db: Database,
  { apiKey, athleteId, date }: ActivityDay,
  listed: readonly IntervalsActivity[],
): Promise<number> {
  const strayIds = await listStrays(db, date, listed);
  if (strayIds.length === 0) return 0;
  const range = [shiftDay(date, -DAYS_MOVED), shiftDay(date, DAYS_MOVED)] as const;
  const nearby = await getActivitiesInRange(apiKey, athleteId, ...range);
  let changed = 0;
  for (const id of strayIds) {
    const activity = nearby.find((other) => other.id === id);
    changed += activity
      ? await importActivity(db, activity, activity.date ?? date)
      : (await deleteEntryIfLive(db, intervalsEntryId(id))).changes;
  }
  return changed;
}

async function listStrays(db: Database, date: string, listed: readonly IntervalsActivity[]) {
  const entries = await getDayEntries(db, date);
  const sessions = await listSessionsOnDate(db, date);
  const known = new Set([
    ...listed.map(({ id }) => id),
    // Those of sessions are the calendar's to look after.
    ...sessions.map(({ event_json }) => parseSessionMetrics(event_json)?.pairedActivityId),
  ]);
  return entries.flatMap(({ id: entryId, source }) => {
    const id = source === "intervals_icu" ? intervalsActivityIdFromEntryId(entryId) : null;
    return id === null || known.has(id) ? [] : [id];
  });
}
