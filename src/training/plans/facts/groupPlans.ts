import type { TrainingPlanRow } from "@/records/rows.types";

interface PlanGroups {
  active: TrainingPlanRow[];
  /** The one that ended last comes first. */
  ended: TrainingPlanRow[];
}

export function groupPlans(plans: readonly TrainingPlanRow[]): PlanGroups {
  const endOf = (plan: TrainingPlanRow) => plan.ended_at ?? "";
  return {
    active: plans.filter(({ status }) => status === "active"),
    ended: plans
      .filter(({ status }) => status !== "active")
      .sort((a, b) => (endOf(a) > endOf(b) ? -1 : Number(endOf(a) < endOf(b)))),
  };
}
