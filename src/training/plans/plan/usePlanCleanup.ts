import { useDatabase } from "@/db/live/DatabaseProvider";
import { useToday } from "@/diet/day/useToday";
import type { TrainingPlanRow, TrainingPlanWeekRow } from "@/records/rows.types";
import { useIntervalsConnection } from "@/training/intervals/useIntervalsConnection";
import { deleteTrainingPlan } from "../lifecycle/deleteTrainingPlan";
import { removePlanWorkouts } from "../lifecycle/removePlanWorkouts";
import { useHasWorkoutsToRemove } from "../lifecycle/useHasWorkoutsToRemove";

/** What an ended plan leaves behind, and how to get rid of it. */
export function usePlanCleanup(
  plan: TrainingPlanRow | null,
  weeks: readonly TrainingPlanWeekRow[],
) {
  const db = useDatabase();
  const today = useToday();
  const { credentials } = useIntervalsConnection();
  const hasUpcomingWorkouts =
    useHasWorkoutsToRemove(weeks, today) && plan !== null && credentials !== null;

  /** Deletes the plan's upcoming workouts on intervals.icu, and gives their number. */
  const removeWorkouts = async (): Promise<number> =>
    plan ? removePlanWorkouts({ db, plan, credentials, today }) : 0;

  /** When the workouts can't be removed, the plan stays. */
  const deletePlan = async (alsoRemoveWorkouts: boolean): Promise<void> => {
    if (!plan) return;
    if (alsoRemoveWorkouts) await removeWorkouts();
    await deleteTrainingPlan(db, plan);
  };
  return {
    hasUpcomingWorkouts,
    canRemoveWorkouts: hasUpcomingWorkouts && plan.status === "ended",
    removeWorkouts,
    deletePlan,
  };
}
