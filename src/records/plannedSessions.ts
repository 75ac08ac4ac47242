import { sessionStatus } from "@/values/sessionStatus";
import { type EstimateTags, parseEstFromDescription } from "./energyMarkers";
import type { EventRecord } from "./eventRecord";
import { estimatedCarbsG } from "./sessionEnergy";
import { parseSessionMetrics, type SessionMetrics } from "./sessionMetrics";

/** The sessions that are not done, missed ones among them. */
export function visiblePlannedSessions(
  sessions: readonly EventRecord[],
  today: string,
): EventRecord[] {
  return sessions.filter((session) => {
    const metrics = parseSessionMetrics(session.event_json);
    const { date } = session;
    return sessionStatus(date, metrics?.pairedActivityId, today, metrics?.manualDone) !== "done";
  });
}

/** The estimate in the session's description, or what the user put in its place. */
export function effectiveSessionEstimate(metrics: SessionMetrics | null): EstimateTags {
  const tags = parseEstFromDescription(metrics?.description);
  return {
    kcal: metrics?.estKcalOverride ?? tags.kcal,
    carbPct: metrics?.estCarbPctOverride ?? tags.carbPct,
    carbAssumed: tags.carbAssumed && metrics?.estCarbPctOverride === undefined,
  };
}

export interface PlannedOverlay {
  /** Today's open sessions, also while their energy is not counted. */
  sessions: EventRecord[];
  kcal: number;
  carbsG: number;
  active: boolean;
}

/** What the day's open sessions will burn. Only today has such sessions. */
export function plannedOverlay(
  sessions: readonly EventRecord[],
  date: string,
  today: string,
  enabled: boolean,
): PlannedOverlay {
  const open = date === today ? visiblePlannedSessions(sessions, today) : [];
  let kcal = 0;
  let carbsG = 0;
  for (const session of enabled ? open : []) {
    const estimate = effectiveSessionEstimate(parseSessionMetrics(session.event_json));
    if (estimate.kcal === null) continue;
    kcal += estimate.kcal;
    carbsG += estimatedCarbsG(estimate.kcal, estimate.carbPct);
  }
  return { sessions: open, kcal, carbsG, active: enabled && kcal > 0 };
}
