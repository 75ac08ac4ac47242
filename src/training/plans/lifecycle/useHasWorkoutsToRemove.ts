import { useCallback } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import type { Database } from "@/platform/database/database.types";
import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { listOpenWorkouts } from "../intervals/listOpenWorkouts";
import { upcomingPlanEventIds } from "./removePlanWorkouts";

/** Whether weeks have workouts to come on intervals.icu. Those that are done would stay there. */
export function useHasWorkoutsToRemove(
  weeks: readonly TrainingPlanWeekRow[],
  today: string,
): boolean {
  const key = upcomingPlanEventIds(weeks, today).join();
  const read = useCallback(
    (db: Database) => listOpenWorkouts(db, key.split(",").filter(Boolean)),
    [key],
  );
  const { value: eventIds = [] } = useLiveRead(read);
  return eventIds.length > 0;
}
