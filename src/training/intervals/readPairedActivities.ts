import { getEntriesByIds } from "@/db/entries";
import { sessionDoneEntryId } from "@/db/sessionDoneEntry";
import type { Database } from "@/platform/database/database.types";
import type { IntervalsPlannedSession } from "@/records/intervals.types";
import { getActivitiesForDate } from "./getActivities";
import { intervalsEntryId } from "./intervalsEntryId";
import { toActivityEntry } from "./toActivityEntry";

interface Calendar {
  apiKey: string;
  athleteId: string;
  sessions: readonly IntervalsPlannedSession[];
}

type ActivityEntry = ReturnType<typeof toActivityEntry>;

/**
 * Once the platform pairs a session with an activity, the entry that the session got when the user
 * marked it done is deleted. Activities are only imported day by day, so the paired one may never have
 * been logged, and its day would lose what was burned. Gives the entries that are missing.
 */
export async function readPairedActivities(
  db: Database,
  { apiKey, athleteId, sessions }: Calendar,
): Promise<ActivityEntry[]> {
  const pairs = await listUnloggedPairs(db, sessions);
  const dates = [...new Set(pairs.map(({ date }) => date))];
  const days = await Promise.all(
    dates.map((date) => getActivitiesForDate(apiKey, athleteId, date)),
  );
  const activities = new Map(days.flat().map((activity) => [activity.id, activity]));

  return pairs.map(({ activityId, name, date, doneEntry }) => {
    const activity = activities.get(activityId) ?? { id: activityId, name };
    const entry = toActivityEntry(activity, date);
    if (entry.kcal > 0) return entry;
    return { ...entry, kcal: doneEntry.kcal, carbs_g: doneEntry.carbs_g };
  });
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
  return pairs.flatMap((pair) => {
    const doneEntry = entries.get(pair.doneEntryId);
    // An activity that the user deleted stays deleted.
    if (!doneEntry || doneEntry.deleted_at || entries.has(intervalsEntryId(pair.activityId)))
      return [];
    return { ...pair, doneEntry };
  });
}
