import { getEntriesByIds } from "@/db/entries";
import { listSessionsByIntervalsIds } from "@/db/events";
import type { Database } from "@/platform/database/database.types";
import type { IntervalsPlannedSession } from "@/records/intervals.types";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import { shiftDay } from "@/values/dates";
import { getActivitiesInRange } from "./api/getActivities";
import { intervalsEntryId } from "./intervalsEntryId";
import type { PlatformCalendar } from "./pairedActivities";

/**
 * The entries of activities that the platform has deleted, as far as sessions were paired with them.
 * Such a session counts by the user's mark again, or by another activity, so its day would count
 * twice.
 */
export async function findLostActivities(
  db: Database,
  { apiKey, athleteId, sessions }: PlatformCalendar,
): Promise<string[]> {
  const entries = await listUnpairedActivities(db, sessions);
  const days = entries.map(({ date }) => date).sort();
  const [first] = days;
  const last = days.at(-1);
  if (!first || !last) return [];
  // An activity may have been logged on the day of its session, a day before or after its own.
  const range = [shiftDay(first, -1), shiftDay(last, 1)] as const;
  const activities = await getActivitiesInRange(apiKey, athleteId, ...range);
  const known = new Set(activities.map(({ id }) => intervalsEntryId(id)));
  return entries.flatMap(({ id }) => (known.has(id) ? [] : [id]));
}

/** The logged ones whose session has no activity now, or another one. */
async function listUnpairedActivities(db: Database, sessions: readonly IntervalsPlannedSession[]) {
  const activityIds = new Map(sessions.map(({ id, pairedActivityId }) => [id, pairedActivityId]));
  const stored = await listSessionsByIntervalsIds(db, [...activityIds.keys()]);
  const entries = await getEntriesByIds(
    db,
    stored.flatMap(({ intervals_id, event_json }) => {
      const activityId = parseSessionMetrics(event_json)?.pairedActivityId;
      const isPaired = activityId === activityIds.get(intervals_id ?? "");
      return activityId && !isPaired ? [intervalsEntryId(activityId)] : [];
    }),
  );
  return [...entries.values()].filter(({ deleted_at }) => deleted_at === null);
}
