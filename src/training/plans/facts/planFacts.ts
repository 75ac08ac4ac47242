import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { parseStoredSessions } from "../stored/storedWeek";

/** How much of a plan was generated. */
export interface PlanFacts {
  weeks: number;
  sessions: number;
}

export function planFacts(weeks: readonly Pick<TrainingPlanWeekRow, "sessions_json">[]): PlanFacts {
  const sessions = weeks.flatMap((week) => parseStoredSessions(week.sessions_json)?.sessions ?? []);
  return { weeks: weeks.length, sessions: sessions.length };
}

export function newestWeeksFirst<Week extends Pick<TrainingPlanWeekRow, "week_index">>(
  weeks: readonly Week[],
): Week[] {
  return [...weeks].sort((a, b) => b.week_index - a.week_index);
}
