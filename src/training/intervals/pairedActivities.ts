import { insertActivity } from "@/db/activityEntries";
import { getEntriesByIds } from "@/db/entries";
import { sessionDoneEntryId } from "@/db/sessionDoneEntry";
import type { Database } from "@/platform/database/database.types";
import type { IntervalsPlannedSession } from "@/records/intervals.types";
import { getActivitiesForDate, type IntervalsActivity } from "./api/getActivities";
import { intervalsEntryId } from "./intervalsEntryId";
import { toActivityEntry } from "./toActivityEntry";
import type { IntervalsCredentials } from "./useIntervalsConnection";

/*
 * Once the platform pairs a session with an activity, the entry that the session got when the user
 * marked it done is deleted. Activities are only imported day by day, so the paired one may never have
 * been logged, and its day would lose what was burned.
 */

export interface PlatformCalendar extends IntervalsCredentials {
  sessions: readonly IntervalsPlannedSession[];
}

/** Asks the platform for what `logPairedActivities` will have to log. */
export async function readPairedActivities(
  db: Database,
  { apiKey, athleteId, sessions }: PlatformCalendar,
): Promise<IntervalsActivity[]> {
  const pairs = await listUnloggedPairs(db, sessions);
  const dates = [...new Set(pairs.map(({ date }) => date))];
  const days = await Promise.all(
    dates.map((date) => getActivitiesForDate(apiKey, athleteId, date)),
  );
  return days.flat();
}

/**
 * Belongs into one transaction with the pairing of the sessions. An activity whose energy is not known
 * gets that of the session.
 */
export async function logPairedActivities(
  tx: Database,
  sessions: readonly IntervalsPlannedSession[],
  activities: readonly IntervalsActivity[],
): Promise<void> {
  for (const { activityId, name, date, doneEntry } of await listUnloggedPairs(tx, sessions)) {
    const activity = activities.find(({ id }) => id === activityId) ?? { id: activityId, name };
    const entry = toActivityEntry(activity, date);
    const { kcal, carbs_g } = entry.kcal > 0 ? entry : doneEntry;
    if (kcal > 0) await insertActivity(tx, { ...entry, kcal, carbs_g });
  }
}

async function listUnloggedPairs(db: Database, sessions: readonly IntervalsPlannedSession[]) {
  const pairs = sessions.flatMap(({ id, name, date, pairedActivityId: activityId }) =>
    activityId
      ? { name, date, activityId, doneEntryId: sessionDoneEntryId(`intervals:${id}`) }
      : [],
  );
  const entries = await getEntriesByIds(
    db,
    pairs.flatMap(({ doneEntryId, activityId }) => [doneEntryId, intervalsEntryId(activityId)]),
  );
  const findLive = (id: string) => {
    const entry = entries.get(id);
    return entry?.deleted_at ? undefined : entry;
  };
  return pairs.flatMap((pair) => {
    const doneEntry = findLive(pair.doneEntryId);
    return doneEntry && !findLive(intervalsEntryId(pair.activityId)) ? { ...pair, doneEntry } : [];
  });
}
