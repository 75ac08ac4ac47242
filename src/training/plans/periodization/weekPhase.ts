import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { toWeekIndex } from "./planWeeks";

export type PhaseName = TrainingPlanWeekRow["phase"];

export interface WeekPhase {
  phase: PhaseName;
  /** The training block, from 1. */
  block: number;
  /** The week's place in its block, in the taper or in the recovery, from 1. */
  weekInBlock: number;
}

export interface PhaseFlags {
  beginner: boolean;
  /** The plan leads up to a long or ultra event. */
  longEvent: boolean;
}

/** What a week of a plan is for. A plan without an end (`totalWeeks` null) never tapers. */
export function weekPhase(
  weekIndex: number,
  totalWeeks: number | null,
  { beginner, longEvent }: PhaseFlags,
): WeekPhase {
  const week = toWeekIndex(weekIndex);
  const blockWeeks = beginner ? 3 : 4;
  if (totalWeeks === null) return trainingWeek(week, blockWeeks, 1);

  const taperStart = totalWeeks - Math.min(taperWeeks(totalWeeks, longEvent), totalWeeks) + 1;
  if (week < taperStart) return trainingWeek(week, blockWeeks, 1);

  const taperBlock = Math.floor((taperStart - 1) / blockWeeks) + 1;
  if (week <= totalWeeks) {
    return { phase: "taper", block: taperBlock, weekInBlock: week - taperStart + 1 };
  }

  const weeksAfter = week - totalWeeks;
  const restWeeks = recoveryWeeks(longEvent);
  if (weeksAfter <= restWeeks) {
    return { phase: "recovery", block: taperBlock, weekInBlock: weeksAfter };
  }
  return trainingWeek(weeksAfter - restWeeks, blockWeeks, taperBlock + 1);
}

/** The days after an event that are for recovery. */
function recoveryWindowDays(longEvent: boolean): number {
  return longEvent ? 14 : 0;
}

function recoveryWeeks(longEvent: boolean): number {
  return Math.ceil(recoveryWindowDays(longEvent) / 7);
}

/** Blocks of building weeks, each with an easy week at its end. */
function trainingWeek(week: number, blockWeeks: number, firstBlock: number): WeekPhase {
  const weekInBlock = ((week - 1) % blockWeeks) + 1;
  return {
    phase: weekInBlock === blockWeeks ? "easy" : "build",
    block: firstBlock + Math.floor((week - 1) / blockWeeks),
    weekInBlock,
  };
}

function taperWeeks(totalWeeks: number, longEvent: boolean): number {
  if (totalWeeks <= 4) return 1;
  return longEvent ? 3 : 2;
}
