import { sessionDoneEntryId } from "@/db/calendar/sessionDoneEntry";
import { insertActivity } from "@/db/tables/activityEntries";
import { getEntriesByIds } from "@/db/tables/entries";
import { listSessionsByIntervalsIds } from "@/db/tables/events";
import type { Database } from "@/platform/database/database.types";
import type { IntervalsPlannedSession } from "@/records/intervals.types";
import { intervalsEntryId } from "@/records/intervalsEntryId";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import type { IntervalsActivity } from "./api/getActivities";
import type { Stray } from "./followStrays";
import { toActivityEntry } from "./toActivityEntry";

/*
 * Activities are only imported day by day, but the calendar speaks of all that sessions are paired with.
 * Their days have to count each training once: by its activity, or else by the user's mark.
 */

/** The logged activities that no session of the calendar is paired with any longer. */
export async function listUnpairedActivities(
  db: Database,
  sessions: readonly IntervalsPlannedSession[],
): Promise<Stray[]> {
  const pairedIds = new Set(sessions.map(({ pairedActivityId }) => pairedActivityId));
  const stored = await listSessionsByIntervalsIds(
    db,
    sessions.map(({ id }) => id),
  );
  const activityIds = stored.flatMap(({ event_json }) => {
    const activityId = parseSessionMetrics(event_json)?.pairedActivityId;
    return activityId && !pairedIds.has(activityId) ? [activityId] : [];
  });
  const entries = await getEntriesByIds(db, activityIds.map(intervalsEntryId));
  return activityIds.flatMap((activityId) => {
    const entry = entries.get(intervalsEntryId(activityId));
    return entry && !entry.deleted_at ? [{ activityId, date: entry.date }] : [];
  });
}

/**
 * Logs the activities of sessions that the user has marked done, whose own entries are deleted with
 * the pairing: it belongs into one transaction with that. An activity whose energy is not known gets
 * that of the session.
 */
export async function logPairedActivities(
  tx: Database,
  sessions: readonly IntervalsPlannedSession[],
  activities: readonly IntervalsActivity[],
): Promise<void> {
  for (const { activityId, name, date, doneEntry } of await listUnloggedPairs(tx, sessions)) {
    const activity = activities.find(({ id }) => id === activityId);
    const entry = toActivityEntry(activity ?? { id: activityId, name }, activity?.date ?? date);
    const { kcal, carbs_g } = entry.kcal > 0 ? entry : doneEntry;
    if (kcal > 0) await insertActivity(tx, { ...entry, kcal, carbs_g });
  }
}

export async function listUnloggedPairs(
  db: Database,
  sessions: readonly IntervalsPlannedSession[],
) {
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
