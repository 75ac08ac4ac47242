import { blankEvent } from "@/records/blankEvent";
import type { EventRecord } from "@/records/eventRecord";
import { serializeSessionMetrics } from "@/records/sessionMetrics";
import type { StoredSession } from "./storedWeek";
import type { WeekSummary } from "./weekSummary";

/** No stored session has such an id. */
const PLAN_SESSION_ID_PREFIX = "plan:";

/** Whether a session is only shown and stands in no calendar. */
export function isPlanSessionEvent({ id }: Pick<EventRecord, "id">): boolean {
  return id.startsWith(PLAN_SESSION_ID_PREFIX);
}

/** A session of a plan's week, to be shown like those of the calendar. */
export function storedSessionToEvent(
  session: StoredSession,
  sportLabel: string,
  summary: WeekSummary | null,
): EventRecord {
  const { externalId, name, date, duration_min, description } = session;
  const isDone = summary?.planned.items.some(
    (item) => item.date === date && item.name === name && item.status === "done",
  );
  return {
    ...blankEvent,
    id: `${PLAN_SESSION_ID_PREFIX}${externalId}`,
    kind: "session",
    name,
    date,
    sport: sportLabel,
    event_json: serializeSessionMetrics({
      sport: sportLabel,
      plannedTimeS: duration_min * 60,
      description,
      manualDone: isDone || undefined,
    }),
  };
}
