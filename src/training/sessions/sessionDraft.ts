import { blankEvent } from "@/records/blankEvent";
import type { EventRecord } from "@/records/eventRecord";
import { effectiveSessionEstimate } from "@/records/plannedSessions";
import {
  parseSessionMetrics,
  type SessionMetrics,
  serializeSessionMetrics,
} from "@/records/sessionMetrics";
import { SESSION_SPORTS } from "@/training/sportName";
import { nowIso, todayISO } from "@/values/dates";
import { roundWhole } from "@/values/numbers";
import { sessionStatus } from "@/values/sessionStatus";

/** What the fields for a session's energy hold. */
export interface EnergyDraft {
  kcalText: string;
  carbPctText: string;
}

/** What the form for a session holds. */
export interface SessionDraft extends EnergyDraft {
  name: string;
  date: string;
  sport: string;
  minutesText: string;
  loadText: string;
  isDone: boolean;
  notes: string;
}

export function sessionDraftOf(session: EventRecord | null): SessionDraft {
  const metrics = parseSessionMetrics(session?.event_json) ?? {};
  const { sport, plannedTimeS, plannedLoad, description } = metrics;
  return {
    name: session?.name ?? "",
    date: session?.date ?? "",
    sport: SESSION_SPORTS.find(({ value }) => value === sport)?.value ?? "Run",
    minutesText: plannedTimeS === undefined ? "" : String(roundWhole(plannedTimeS / 60)),
    loadText: String(plannedLoad ?? ""),
    isDone: session !== null && isSessionDone(session),
    ...energyDraftOf(metrics),
    notes: description ?? "",
  };
}

export function energyDraftOf(metrics: SessionMetrics | null): EnergyDraft {
  const { kcal, carbPct } = effectiveSessionEstimate(metrics);
  return { kcalText: String(kcal ?? ""), carbPctText: String(carbPct ?? "") };
}

export function isSessionDone({ date, event_json }: EventRecord): boolean {
  const { pairedActivityId, manualDone } = parseSessionMetrics(event_json) ?? {};
  return sessionStatus(date, pairedActivityId, todayISO(), manualDone) === "done";
}

/** The figures that the texts stand for; null for those that say nothing of use. */
export function readEnergy({ kcalText, carbPctText }: EnergyDraft) {
  const carbPct = carbPctText.trim() === "" ? Number.NaN : Number(carbPctText);
  return {
    kcal: readPositive(kcalText),
    carbPct: carbPct >= 0 && carbPct <= 100 ? roundWhole(carbPct) : null,
  };
}

export function toSession(
  draft: SessionDraft,
  session: EventRecord | null,
  id: string,
): EventRecord {
  const { sport, isDone, minutesText } = draft;
  const { kcal, carbPct } = readEnergy(draft);
  const stored = parseSessionMetrics(session?.event_json) ?? {};
  const start = sessionDraftOf(session);
  const metrics: SessionMetrics = {
    ...stored,
    sport,
    description: draft.notes,
    // The form shows whole minutes: seconds that nobody changed must not be made of them.
    plannedTimeS:
      minutesText === start.minutesText
        ? stored.plannedTimeS
        : (readPositive(minutesText, 60) ?? undefined),
    plannedLoad: readPositive(draft.loadText) ?? undefined,
    estKcalOverride: kcal ?? undefined,
    estCarbPctOverride: carbPct ?? undefined,
    // A session can be done without the mark, by its activity.
    manualDone: isDone === start.isDone ? stored.manualDone : isDone || undefined,
  };
  return {
    ...blankEvent,
    ...session,
    id,
    source: "manual",
    name: draft.name.trim(),
    date: draft.date,
    sport,
    is_race: false,
    event_json: serializeSessionMetrics(metrics),
    updated_at: nowIso(),
    deleted_at: null,
    kind: "session",
  };
}

/** The typed number in a smaller unit, as a whole one; null unless it is above 0. */
function readPositive(text: string, unitsEach = 1): number | null {
  const number = Number(text);
  return Number.isFinite(number) && number > 0 ? roundWhole(number * unitsEach) : null;
}
