import { listWeeks } from "@/db/tables/trainingPlans";
import type { IntervalsCredentials } from "@/training/intervals/useIntervalsConnection";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { TrainingGenerateError } from "../coach/TrainingGenerateError";
import { parseStoredSessions, type StoredWeek } from "../stored/storedWeek";
import type { WeekRow } from "./writeWeek";

interface WeekOnPlatform {
  credentials: IntervalsCredentials;
  row: WeekRow;
  week: StoredWeek;
}

/** What it takes to change a stored week in the calendar of intervals.icu, or an error. */
export async function requireWeek(
  { db, plan, intervals }: PlanRunContext,
  weekIndex: number,
): Promise<WeekOnPlatform> {
  if (!intervals) throw new TrainingGenerateError("noIntervals", { weekIndex });
  const stored = (await listWeeks(db, plan.id)).find(({ week_index }) => week_index === weekIndex);
  const week = parseStoredSessions(stored?.sessions_json);
  if (!stored || !week) throw new TrainingGenerateError("noWeek", { weekIndex });
  const { plan_id, week_index, phase, week_start } = stored;
  return { credentials: intervals, row: { plan_id, week_index, phase, week_start }, week };
}
