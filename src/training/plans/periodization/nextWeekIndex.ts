import type { TrainingPlanRow, TrainingPlanWeekRow } from "@/records/rows.types";
import { weekIndexOf } from "./planWeeks";

/** The week that is planned next. */
export function nextWeekIndex(
  plan: Pick<TrainingPlanRow, "current_week" | "start_date">,
  weeks: readonly Pick<TrainingPlanWeekRow, "week_index">[],
  today: string,
): number {
  // The app may have been closed, or the plan come from another phone, before it knew of that week.
  const lastWeek = Math.max(plan.current_week, weeks.at(-1)?.week_index ?? 0);
  return Math.max(lastWeek + 1, weekIndexOf(plan.start_date, today));
}
