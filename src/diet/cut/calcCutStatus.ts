import type { Profile } from "@/records/profile";
import { rankPhases } from "@/records/rankPhases";
import { daysBetweenISO } from "@/values/dates";
import { type DeficitPhase, phaseOfDate } from "./deficitForDate";

/** The length of a cut: what a profile without a plan gets, and what its editor accepts. */
export const CUT_DEFAULT_WEEKS = 12;
export const CUT_MIN_WEEKS = 4;
export const CUT_MAX_WEEKS = 24;
export const CUT_DEFAULT_BREAK_EVERY_WEEKS = 4;
export const CUT_DEFAULT_BREAK_DAYS = 7;

export interface CutStatus {
  phase: "off" | "cut" | "maintenance";
  /** Why the cut pauses. */
  reason: DeficitPhase["reason"];
  /** Days of deficit in this cut before the date, breaks left out. */
  deficitDays: number;
  /** Counted from 1; 0 without a cut. */
  deficitWeek: number;
  plannedWeeks: number;
  /** Days since the deficit was last resumed or changed. */
  currentRunDays: number;
  /** Day of the pause, counted from 1; 0 outside of one. */
  breakDay: number;
  /** The diet break has run past its length. */
  breakOver: boolean;
  suggestBreak: boolean;
  suggestEnd: boolean;
}

export function calcCutStatus(
  phases: readonly DeficitPhase[],
  profile: Profile,
  date: string,
): CutStatus {
  const { plannedWeeks, breakEveryWeeks, breakDays } = cutPlan(profile);
  const none: CutStatus = {
    phase: "off",
    reason: null,
    deficitDays: 0,
    deficitWeek: 0,
    plannedWeeks,
    currentRunDays: 0,
    breakDay: 0,
    breakOver: false,
    suggestBreak: false,
    suggestEnd: false,
  };
  const phase = phaseOfDate(phases, date);
  if (!phase) return none;

  const deficitDays = countDeficitDays(phases, phase.cut_id, date);
  const deficitWeek = Math.floor(deficitDays / 7) + 1;
  const runDays = daysBetweenISO(phase.start_date, date);

  if (phase.kind === "maintenance") {
    const breakDay = runDays + 1;
    return {
      ...none,
      phase: "maintenance",
      reason: phase.reason,
      deficitDays,
      deficitWeek,
      breakDay,
      breakOver: phase.reason === "diet_break" && breakDay > breakDays,
    };
  }

  const suggestEnd = deficitDays >= plannedWeeks * 7;
  return {
    ...none,
    phase: "cut",
    deficitDays,
    deficitWeek,
    currentRunDays: runDays,
    suggestBreak: profile.cut_breaks_enabled && runDays >= breakEveryWeeks * 7 && !suggestEnd,
    suggestEnd,
  };
}

/** The profile's plan with the defaults for what it leaves open. */
export function cutPlan(profile: Profile) {
  return {
    plannedWeeks: profile.cut_planned_weeks ?? CUT_DEFAULT_WEEKS,
    breakEveryWeeks: profile.cut_break_every_weeks ?? CUT_DEFAULT_BREAK_EVERY_WEEKS,
    breakDays: profile.cut_break_days ?? CUT_DEFAULT_BREAK_DAYS,
  };
}

/** The cut that runs, or else the last one. */
export function currentCutId(phases: readonly DeficitPhase[]): string | null {
  const openPhases = phases.filter((phase) => phase.end_date === null);
  const [phase] = rankPhases(openPhases.length > 0 ? openPhases : phases);
  return phase?.cut_id ?? null;
}

/** Each day once, also where phases from two devices overlap. */
function countDeficitDays(phases: readonly DeficitPhase[], cutId: string, date: string): number {
  const deficits = phases
    .filter((phase) => phase.cut_id === cutId && phase.kind === "deficit")
    .sort((one, other) => (one.start_date < other.start_date ? -1 : 1));
  let days = 0;
  let countedUntil = "";
  for (const { start_date, end_date } of deficits) {
    const start = start_date > countedUntil ? start_date : countedUntil;
    const end = end_date !== null && end_date < date ? end_date : date;
    if (end <= start) continue;
    days += daysBetweenISO(start, end);
    countedUntil = end;
  }
  return days;
}
