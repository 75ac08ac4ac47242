import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { storedWeekEnd } from "../periodization/planWeeks";
import { latestSummaryFreshness } from "./summaryFreshness";
import { hasFailedWrite, isEmptyWeek } from "./weekState";

/*
 * When the next week of a plan may be generated: from the last day of its latest week on, and with a
 * summary of that week, unless the user does without. A week whose write has failed comes first, and
 * waits for neither.
 */

/** By their index, the latest last. */
type Weeks = readonly Pick<TrainingPlanWeekRow, "sessions_json" | "summary_json" | "week_start">[];

export function latestWeek<Week>(weeks: readonly Week[]): Week | null {
  return weeks.at(-1) ?? null;
}

/**
 * The week that has to be written to intervals.icu before another one is planned. Without a connection
 * the plan goes on, and the write stays due.
 */
export function weekToWrite<Week extends Weeks[number]>(
  weeks: readonly Week[],
  isConnected: boolean,
): Week | null {
  return (isConnected && weeks.find(hasFailedWrite)) || null;
}

export function canGenerateNext(weeks: Weeks, withoutSummary: boolean): boolean {
  return withoutSummary || !needsSummaryGate(weeks);
}

/** Whether the user has to be told of the missing or outdated summary. */
export function needsSummaryGate(weeks: Weeks): boolean {
  const latest = latestWeek(weeks);
  if (!latest || isEmptyWeek(latest)) return false;
  return latestSummaryFreshness(weeks) !== "fresh";
}

/** The day from which the next week may be generated; null when it may be generated now. */
export function nextWeekUnlockDate(weeks: Weeks, today: string): string | null {
  const latest = latestWeek(weeks);
  if (!latest) return null;
  const weekEnd = storedWeekEnd(latest);
  return today >= weekEnd ? null : weekEnd;
}

interface PlanState {
  generateEnabled: boolean;
  retryPending: boolean;
  /** The kind of the run in progress. */
  busy: string | null;
}

/** The plan's main button. */
export function planCta({ generateEnabled, retryPending, busy }: PlanState): {
  main: "retry" | "generate";
  mainDisabled: boolean;
} {
  const isBusy = busy !== null;
  return retryPending
    ? { main: "retry", mainDisabled: isBusy }
    : { main: "generate", mainDisabled: isBusy || !generateEnabled };
}
