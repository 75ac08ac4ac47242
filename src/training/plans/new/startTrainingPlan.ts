import { createPlan, getActivePlan, type NewTrainingPlan } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { IntervalsCredentials } from "@/training/intervals/useIntervalsConnection";
import { startTrainingPlanReminder } from "../lifecycle/planReminder";
import { pushPlanSeasonStart } from "../lifecycle/seasonMarkers";
import { trimEndedPlans } from "../lifecycle/trimEndedPlans";

interface PlanStart {
  plan: NewTrainingPlan;
  /** What the plan is called. */
  target: string;
  /** Null while intervals.icu isn't connected. */
  credentials: IntervalsCredentials | null;
}

/**
 * Stores the plan and does what goes with a new one, or gives why it can't start. Once the plan is
 * there, nothing makes the start fail any more.
 */
export async function startTrainingPlan(
  db: Database,
  { plan, target, credentials }: PlanStart,
): Promise<"alreadyActive" | "createFailed" | null> {
  try {
    if (await getActivePlan(db)) return "alreadyActive";
    await createPlan(db, plan);
  } catch (error) {
    logFailure("Creating a training plan")(error);
    return "createFailed";
  }
  await trimEndedPlans(db).catch(logFailure("Deleting old plans"));
  await startTrainingPlanReminder(db, plan.id).catch(logFailure("Starting a plan's reminder"));
  if (credentials) void pushPlanSeasonStart(credentials, plan, target);
  return null;
}
