import { clampRecoveryDays } from "@/diet/modes/recoveryMode";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";

/** So many days after a race, which itself stays as it was logged. */
export function recoveryAfterRacePatch(raceDate: string, days: number): Partial<Profile> {
  return startPatch("workout", shiftDay(raceDate, 1), shiftDay(raceDate, days), days);
}

/** What is left of today, and so many days after it. */
export function recoveryFromTodayPatch(today: string, days: number): Partial<Profile> {
  return startPatch("workout", today, shiftDay(today, days), days);
}

/** Until the user is well again. */
export function illnessPatch(today: string): Partial<Profile> {
  return startPatch("illness", today, null, null);
}

/** There is one recovery: starting it for one reason ends that for the other. */
function startPatch(
  reason: "workout" | "illness",
  startDate: string,
  endDate: string | null,
  days: number | null,
): Partial<Profile> {
  return {
    recovery_mode_active: true,
    recovery_days: days,
    recovery_start_date: startDate,
    recovery_end_date: endDate,
    recovery_last_reprompt_date: null,
    recovery_reason: reason,
  };
}

/** For a recovery whose days are over: one more day, after which the user is asked again. */
export function keepRecoveryPatch(today: string): Partial<Profile> {
  return { recovery_end_date: today, recovery_last_reprompt_date: today };
}

/** A recovery whose days are over keeps their end. */
export function endRecoveryPatch(profile: Profile, today: string): Partial<Profile> {
  const { recovery_end_date: end } = profile;
  return { recovery_mode_active: false, recovery_end_date: end && end < today ? end : today };
}

/** The days that a typed text begins with, within what is allowed; null without a number. */
export function readRecoveryDays(text: string): number | null {
  const days = Number.parseInt(text, 10);
  return Number.isNaN(days) ? null : clampRecoveryDays(days);
}
