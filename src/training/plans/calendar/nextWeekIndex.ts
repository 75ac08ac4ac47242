import type { TrainingPlanRow, TrainingPlanWeekRow } from "@/records/rows.types";
import { hasFailedWrite } from "../gates/weekState";
import { weekIndexOf } from "./planWeeks";

/** The week that is generated next: the last one again while it could not be written. */
export function nextWeekIndex(
  plan: Pick<TrainingPlanRow, "current_week" | "start_date">,
  weeks: readonly Pick<TrainingPlanWeekRow, "week_index" | "sessions_json">[],
  today: string,
): number {
  const latest = weeks.at(-1);
  if (latest && hasFailedWrite(latest)) return latest.week_index;
  // The app may have been closed, or the plan come from another phone, before it knew of that week.
  const lastWeek = Math.max(plan.current_week, latest?.week_index ?? 0);
  return Math.max(lastWeek + 1, weekIndexOf(plan.start_date, today));
}
