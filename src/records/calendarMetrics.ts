import { type EventMetrics, pickEventMetrics } from "./eventMetrics";
import type { IntervalsPlannedSession, IntervalsRace } from "./intervals.types";
import { pickSessionMetrics, type SessionMetrics } from "./sessionMetrics";

export function toEventMetrics({ description, plannedTimeS }: IntervalsRace): EventMetrics {
  return pickEventMetrics({ description, plannedTimeS });
}

/** Only what the platform knows; the user's own mark and figures are kept by whoever stores it. */
export function toSessionMetrics(session: IntervalsPlannedSession): SessionMetrics {
  const { description, plannedTimeS, plannedLoad, plannedIntensityPct } = session;
  const { sport, pairedActivityId, steps } = session;
  return pickSessionMetrics({
    description,
    plannedTimeS,
    plannedLoad,
    plannedIntensityPct,
    sport,
    pairedActivityId,
    steps,
  });
}
