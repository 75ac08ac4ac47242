import type { EventRecord } from "@/records/eventRecord";
import { PLAN_SPORTS, type PlanSport } from "@/records/planSports";
import type { TrainingPlanRow } from "@/records/rows.types";
import { daysBetweenISO, shiftDay } from "@/values/dates";
import { fmt1 } from "@/values/numbers";
import { planWeeks } from "../periodization/planWeeks";
import type { PlanLevel } from "../planLevels";

/** What a new plan is made of, as its form holds it. */
export interface PlanFormValues {
  targetKind: TrainingPlanRow["target_kind"];
  /** Stays while the goal is a text, for the way back. */
  eventId: string | null;
  targetText: string;
  level: PlanLevel;
  hoursText: string;
  sports: readonly PlanSport[];
  startDate: string;
  availabilityNote: string;
}

export const DEFAULT_PLAN_LEVEL: PlanLevel = "intermediate";
export const DEFAULT_HOURS_TEXT = "12";
export const DEFAULT_PLAN_SPORT_SELECTION: readonly PlanSport[] = PLAN_SPORTS;

export const MAX_TARGET_TEXT_CHARS = 200;
export const MAX_AVAILABILITY_CHARS = 500;
const MIN_PLAN_HOURS = 1;
const MAX_PLAN_HOURS = 168;
const MIN_EVENT_LEAD_DAYS = 7;

export function defaultStartDate(today: string): string {
  return shiftDay(today, 1);
}

interface PlanSchedule {
  startDate: string;
  eventDate: string | null;
  /** Null for a plan without an end. */
  totalWeeks: number | null;
}

export function resolvePlanSchedule(
  startDate: string,
  event: Pick<EventRecord, "date"> | null,
): PlanSchedule {
  const eventDate = event?.date ?? null;
  return { startDate, eventDate, totalWeeks: planWeeks(startDate, eventDate) };
}

/** The events that a plan can lead up to. */
export function eligibleEvents(events: readonly EventRecord[], today: string): EventRecord[] {
  return events.filter(({ date }) => date > today);
}

export function isEventTooSoon(eventDate: string, today: string): boolean {
  return daysBetweenISO(today, eventDate) < MIN_EVENT_LEAD_DAYS;
}

type PlanHours = { ok: true; hours: number | null } | { ok: false };

/** Without hours, the coach sizes the weeks from the note. */
export function resolveHours(hoursText: string, availabilityNote: string): PlanHours {
  const text = hoursText.trim();
  if (text === "") return availabilityNote.trim() ? { ok: true, hours: null } : { ok: false };
  const hours = Number(text.replace(",", "."));
  return hours >= MIN_PLAN_HOURS && hours <= MAX_PLAN_HOURS
    ? { ok: true, hours: fmt1(hours) }
    : { ok: false };
}
