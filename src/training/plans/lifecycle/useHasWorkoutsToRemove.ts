import { useKeyedRead } from "@/db/live/useKeyedRead";
import type { Database } from "@/platform/database/database.types";
import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { listOpenWorkouts } from "../intervals/listOpenWorkouts";
import { upcomingPlanEventIds } from "./removePlanWorkouts";

/** Whether weeks have workouts to come on intervals.icu. Those that are done would stay there. */
export function useHasWorkoutsToRemove(
  weeks: readonly TrainingPlanWeekRow[],
  today: string,
): boolean {
  const eventIds = JSON.stringify(upcomingPlanEventIds(weeks, today));
  return useKeyedRead(eventIds, hasOpenWorkouts).value ?? false;
}

async function hasOpenWorkouts(db: Database, eventIds: string): Promise<boolean> {
  return (await listOpenWorkouts(db, JSON.parse(eventIds))).length > 0;
}
