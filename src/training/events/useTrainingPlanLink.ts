import { router } from "expo-router";
import { useActivePlanId } from "@/shell/useActivePlanId";

/** The way to the active training plan, or to a first one. */
export function useTrainingPlanLink() {
  const isActive = Boolean(useActivePlanId());
  return {
    isActive,
    labelKey: isActive ? "events.viewTrainingPlan" : "events.generateTrainingPlan",
    open: () => router.push(isActive ? "/training-plan" : "/training-plan-new"),
  } as const;
}
