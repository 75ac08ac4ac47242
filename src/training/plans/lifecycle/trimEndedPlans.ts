import { listPlans } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { TrainingPlanRow } from "@/records/rows.types";
import { groupPlans } from "../facts/groupPlans";
import { deleteTrainingPlan } from "./deleteTrainingPlan";

export const MAX_ENDED_PLANS = 12;

/** The ended plans that make room when a plan starts: all but the last ones to end. */
export function endedPlansToWipe(
  plans: readonly TrainingPlanRow[],
  max = MAX_ENDED_PLANS,
): TrainingPlanRow[] {
  return groupPlans(plans).ended.slice(max);
}

/** Deletes them, and gives how many there were. One that can't be deleted is left for the next time. */
export async function trimEndedPlans(db: Database, max = MAX_ENDED_PLANS): Promise<number> {
  const plans = endedPlansToWipe(await listPlans(db), max);
  for (const plan of plans) {
    await deleteTrainingPlan(db, plan).catch(logFailure("Deleting an old plan"));
  }
  return plans.length;
}
