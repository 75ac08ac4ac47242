import { listSessionsByIntervalsIds } from "@/db/tables/events";
import type { Database } from "@/platform/database/database.types";
import type { IntervalsPlannedSession } from "@/records/intervals.types";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import { isStoredWeekSynced, type StoredSession, type StoredWeek } from "../stored/storedWeek";
import type { WeekHistory } from "./fetchWeekHistory";
import { toSummarySport } from "./toSummarySport";

/** What a week had planned, by which it is judged. */
export interface PlannedSession extends IntervalsPlannedSession {
  /** The user marked it done. */
  manualDone?: boolean;
}

/**
 * The sessions in the calendar of intervals.icu, and those of the stored week that can't be there. A
 * workout that the user has deleted from the calendar is no longer planned, and neither is what an
 * earlier version of the week has left there. `idPrefix` is that of the week's workouts.
 */
export function plannedFromStored(
  idPrefix: string,
  week: StoredWeek | null,
  { planned, activities }: Pick<WeekHistory, "planned" | "activities">,
): IntervalsPlannedSession[] {
  const isSynced = isStoredWeekSynced(week);
  const outdated = new Set(week?.pending_delete_event_ids);
  const isStray = (workout: IntervalsPlannedSession) =>
    !isSynced &&
    workout.externalId?.startsWith(idPrefix) &&
    week?.sessions.every((session) => !isWorkoutOf(session, workout));
  const inCalendar = (planned ?? []).filter((it) => !outdated.has(it.id) && !isStray(it));
  const paired = new Set(inCalendar.map(({ pairedActivityId }) => pairedActivityId));
  const isMissing = (session: StoredSession) =>
    !inCalendar.some((workout) => isWorkoutOf(session, workout)) &&
    (!session.eventId || planned === null || !isSynced);

  const added = (week?.sessions ?? []).filter(isMissing).map((session) => {
    const activity = activities.find(
      ({ id, date, type }) =>
        !paired.has(id) &&
        date === session.date &&
        toSummarySport(type) === toSummarySport(session.sport),
    );
    if (activity) paired.add(activity.id);
    return toPlanned(session, activity?.id ?? null);
  });
  return [...inCalendar, ...added];
}

/** The answer to a write may have been lost, and with it the ids of its workouts. */
function isWorkoutOf(session: StoredSession, workout: IntervalsPlannedSession): boolean {
  const { eventId, externalId, date } = session;
  return workout.id === eventId || (workout.externalId === externalId && workout.date === date);
}

function toPlanned(session: StoredSession, pairedActivityId: string | null) {
  const { eventId, externalId, name, date, sport, description, duration_min } = session;
  return {
    name,
    date,
    sport,
    description,
    pairedActivityId,
    id: eventId || externalId,
    plannedTimeS: duration_min * 60,
    plannedLoad: null,
    plannedIntensityPct: null,
    steps: null,
  };
}

/** Only the app knows what the user marked done. */
export async function withMarks(
  db: Database,
  planned: readonly IntervalsPlannedSession[],
): Promise<PlannedSession[]> {
  const known = await listSessionsByIntervalsIds(
    db,
    planned.map(({ id }) => id),
  );
  const marked = new Set(
    known
      .filter(({ event_json }) => parseSessionMetrics(event_json)?.manualDone)
      .map(({ intervals_id }) => intervals_id),
  );
  return planned.map((session) => ({ ...session, manualDone: marked.has(session.id) }));
}
