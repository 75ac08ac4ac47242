import { endPlan } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { TrainingPlanRow } from "@/records/rows.types";
import { stopTrainingPlanReminder } from "./planReminder";

/** Its weeks and files stay, and so does what stands in the calendar of intervals.icu. */
export async function endTrainingPlan(
  db: Database,
  plan: Pick<TrainingPlanRow, "id" | "reminder_id">,
): Promise<void> {
  await endPlan(db, plan.id);
  await stopTrainingPlanReminder(db, plan).catch(logFailure("Stopping a plan's reminder"));
}
