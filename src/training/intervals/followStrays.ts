import { moveActivity } from "@/db/tables/activityEntries";
import { deleteEntryIfLive, getEntriesByIds } from "@/db/tables/entries";
import { unpairActivity } from "@/db/tables/events";
import type { Database } from "@/platform/database/database.types";
import { intervalsEntryId } from "@/records/intervalsEntryId";
import { shiftDay } from "@/values/dates";
import { getActivitiesInRange, type IntervalsActivity } from "./api/getActivities";
import { importActivity } from "./importActivity";
import type { IntervalsCredentials } from "./useIntervalsConnection";

/**
 * An activity that is logged on a day where the platform may no longer have it. It has to be the
 * connected athlete's: those of others are unknown there, too.
 */
export interface Stray {
  activityId: string;
  date: string;
}

/** An activity that was moved further counts as deleted, until the day where it is now is pulled. */
const DAYS_MOVED = 7;

/** What the platform has around the days of some records. Without any it isn't asked. */
export async function readActivitiesAround(
  { apiKey, athleteId }: IntervalsCredentials,
  records: readonly { date: string }[],
): Promise<IntervalsActivity[]> {
  const days = records.map(({ date }) => date).sort();
  const [first] = days;
  const last = days.at(-1);
  if (!first || !last) return [];
  const range = [shiftDay(first, -DAYS_MOVED), shiftDay(last, DAYS_MOVED)] as const;
  return getActivitiesInRange(apiKey, athleteId, ...range);
}

/**
 * Takes strays to the day where the platform has them now. What it no longer has was deleted, as it is
 * when the user splits it in two. Gives the number of entries that changed.
 */
export function followStrays(
  db: Database,
  strays: readonly Stray[],
  activities: readonly IntervalsActivity[],
): Promise<number> {
  return db.transaction(async (tx) => {
    let changed = 0;
    for (const { activityId, date } of strays) {
      const activity = activities.find(({ id }) => id === activityId);
      const entryId = intervalsEntryId(activityId);
      if (!activity) {
        changed += (await deleteEntryIfLive(tx, entryId)).changes;
        await unpairActivity(tx, activityId);
        changed += await importNewActivities(tx, activities, date);
      } else if (activity.date && activity.date !== date) {
        changed += (await moveActivity(tx, entryId, activity.date)).changes;
      }
    }
    return changed;
  });
}

/** Its halves count in its place at once. What the user has deleted stays so. */
async function importNewActivities(
  tx: Database,
  activities: readonly IntervalsActivity[],
  day: string,
): Promise<number> {
  const known = await getEntriesByIds(
    tx,
    activities.map(({ id }) => intervalsEntryId(id)),
  );
  let changed = 0;
  for (const activity of activities) {
    const isNew = activity.date === day && !known.has(intervalsEntryId(activity.id));
    if (isNew) changed += await importActivity(tx, activity, day);
  }
  return changed;
}
