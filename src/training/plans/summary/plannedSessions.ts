import { listSessionsByIntervalsIds } from "@/db/events";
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
 * workout that the user has deleted from the calendar is no longer planned.
 */
export function plannedFromStored(
  week: StoredWeek | null,
  { planned, activities }: Pick<WeekHistory, "planned" | "activities">,
): IntervalsPlannedSession[] {
  // What an earlier version of the week has left there is no longer planned.
  const outdated = new Set(week?.pending_delete_event_ids);
  const inCalendar = (planned ?? []).filter(({ id }) => !outdated.has(id));
  const paired = new Set(inCalendar.map(({ pairedActivityId }) => pairedActivityId));
  // The answer to a write may have been lost, and with it the ids of its workouts.
  const isThere = ({ eventId, externalId }: StoredSession) =>
    inCalendar.some((workout) => workout.id === eventId || workout.externalId === externalId);
  const isMissing = (session: StoredSession) =>
    !isThere(session) && (!session.eventId || planned === null || !isStoredWeekSynced(week));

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

function toPlanned(session: StoredSession, pairedActivityId: string | null) {
  const { eventId, externalId, name, date, sport, description, duration_min } = session;
  return {
    ...{ name, date, sport, description, pairedActivityId },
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
