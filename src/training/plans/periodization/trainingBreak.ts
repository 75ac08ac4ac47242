import type { Profile } from "@/records/profile";
import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { daysBetweenISO, localDateOf, shiftDay } from "@/values/dates";

/** Days without training, as the profile's recovery mode tells them. */
export interface TrainingBreak {
  /** "workout" stands for recovery after a hard workout or race. */
  reason: "illness" | "workout";
  startDate: string;
  endDate: string | null;
  /** Recovery mode is still on. */
  ongoing: boolean;
}

/** As the coach is told of it. */
export interface PromptBreak extends TrainingBreak {
  days: number;
}

/** A shorter break needs no soft restart. */
const MIN_BREAK_DAYS = 3;
/** For how long after a break a soft restart is offered. */
const BREAK_RECENT_DAYS = 14;

type RecoveryFields = Pick<
  Profile,
  "recovery_mode_active" | "recovery_reason" | "recovery_start_date" | "recovery_end_date"
>;

export function breakFromProfile(profile: RecoveryFields, today: string): TrainingBreak | null {
  const { recovery_reason: reason, recovery_start_date: startDate } = profile;
  if (!reason || !startDate || startDate > today) return null;
  const endDate = profile.recovery_end_date || null;
  const ongoing = profile.recovery_mode_active && (endDate === null || endDate >= today);
  return ongoing || endDate ? { reason, startDate, endDate, ongoing } : null;
}

/** Its first and its last day count. */
function breakLengthDays(trainingBreak: TrainingBreak, today: string): number {
  return Math.max(1, daysBetweenISO(trainingBreak.startDate, lastDayOf(trainingBreak, today)) + 1);
}

export function toPromptBreak(trainingBreak: TrainingBreak, today: string): PromptBreak {
  return { ...trainingBreak, days: breakLengthDays(trainingBreak, today) };
}

export function breakOverlaps(
  trainingBreak: TrainingBreak,
  firstDay: string,
  lastDay: string,
  today: string,
): boolean {
  return trainingBreak.startDate <= lastDay && lastDayOf(trainingBreak, today) >= firstDay;
}

/** The break for which a soft restart is due: none once a week was generated after it. */
export function returnFromBreakHint(
  trainingBreak: TrainingBreak | null,
  weeks: readonly Pick<TrainingPlanWeekRow, "generated_at">[],
  today: string,
): TrainingBreak | null {
  if (!trainingBreak || breakLengthDays(trainingBreak, today) < MIN_BREAK_DAYS) return null;
  if (trainingBreak.ongoing) return trainingBreak;
  const { endDate } = trainingBreak;
  if (!endDate || endDate < shiftDay(today, -BREAK_RECENT_DAYS)) return null;
  const hasWeekSince = weeks.some((week) => (localDateOf(week.generated_at) ?? "") >= endDate);
  return hasWeekSince ? null : trainingBreak;
}

function lastDayOf({ ongoing, endDate }: TrainingBreak, today: string): string {
  return ongoing || !endDate ? today : endDate;
}
