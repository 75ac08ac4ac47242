import { listSessionsByIntervalsIds } from "@/db/tables/events";
import type { Database } from "@/platform/database/database.types";
import type { IntervalsPlannedSession } from "@/records/intervals.types";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import type { IntervalsActivity } from "@/training/intervals/api/getActivities";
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
  if (!week) return planned ?? [];
  // The calendar could not be read.
  if (!planned) return pairByDay(week.sessions, activities);

  const inCalendar = planned.filter((workout) => !isLeftover(workout, week, idPrefix));
  const missing = week.sessions.filter(
    (session) => !inCalendar.some((workout) => isWorkoutOf(session, workout)),
  );
  // What was written and is missing from a synced week was deleted by the user.
  const added = isStoredWeekSynced(week) ? missing.filter(({ eventId }) => !eventId) : missing;
  const paired = new Set(inCalendar.map(({ pairedActivityId }) => pairedActivityId));
  const unpaired = activities.filter(({ id }) => !paired.has(id));
  return [...inCalendar, ...pairByDay(added, unpaired)];
}

/** Whether an earlier version of the week has left the workout in the calendar. */
function isLeftover(workout: IntervalsPlannedSession, week: StoredWeek, idPrefix: string): boolean {
  if (week.pending_delete_event_ids?.includes(workout.id)) return true;
  // Others come from a write whose answer was lost. The next one removes those that are still to come.
  if (isStoredWeekSynced(week)) return false;
  const isOfWeek = workout.externalId?.startsWith(idPrefix) ?? false;
  return isOfWeek && !week.sessions.some((session) => isWorkoutOf(session, workout));
}

/** The answer to a write may have been lost, and with it the ids of its workouts. */
function isWorkoutOf(session: StoredSession, workout: IntervalsPlannedSession): boolean {
  const { eventId, externalId, date } = session;
  return workout.id === eventId || (workout.externalId === externalId && workout.date === date);
}

/** Sessions that are not in the calendar, each with an activity of its day and sport. */
function pairByDay(sessions: readonly StoredSession[], activities: readonly IntervalsActivity[]) {
  let unpaired = activities;
  return sessions.map((session) => {
    const sport = toSummarySport(session.sport);
    const activity = unpaired.find(
      ({ date, type }) => date === session.date && toSummarySport(type) === sport,
    );
    unpaired = unpaired.filter(({ id }) => id !== activity?.id);
    return toPlanned(session, activity?.id ?? null);
  });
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
