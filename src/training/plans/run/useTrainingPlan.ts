import type { TrainingPlanController } from "./planController.types";

/**
 * The plan with this id, or the active one without an id:
 *
 *     const plan = useTrainingPlan(planId);
 *     if (!plan.loaded) return plan.failed ? <LoadError onRetry={plan.reload} /> : <SectionLoading />;
 */
export function useTrainingPlan(_planId?: string | null): TrainingPlanController {
  throw new Error("useTrainingPlan is being written");
}
