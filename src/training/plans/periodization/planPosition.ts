import type { TrainingPlanRow } from "@/records/rows.types";
import { weekIndexOf } from "./planWeeks";
import { type WeekPhase, weekPhase } from "./weekPhase";

export interface PlanPosition extends WeekPhase {
  week: number;
  started: boolean;
  /** Null for a plan without an end. */
  total: number | null;
}

/** Where a plan stands on a day. */
export function planPosition(
  plan: Pick<TrainingPlanRow, "start_date" | "total_weeks" | "level">,
  date: string,
  longEvent: boolean,
): PlanPosition {
  const week = weekIndexOf(plan.start_date, date);
  return {
    ...weekPhase(week, plan.total_weeks, { beginner: plan.level === "beginner", longEvent }),
    week,
    started: date >= plan.start_date,
    total: plan.total_weeks,
  };
}
