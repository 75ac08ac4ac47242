import { router } from "expo-router";
import { isScreenBuilt } from "@/shell/isScreenBuilt";
import { useActivePlanId } from "@/shell/useActivePlanId";

/** The way to the active training plan, or to a first one; null while the app has no plans. */
export function useTrainingPlanLink() {
  const isActive = Boolean(useActivePlanId());
  if (!isScreenBuilt("/training-plan")) return null;
  return {
    isActive,
    labelKey: isActive ? "events.viewTrainingPlan" : "events.generateTrainingPlan",
    open: () => router.push(isActive ? "/training-plan" : "/training-plan-new"),
  } as const;
}
