import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { useTrainingPlan } from "../controller/useTrainingPlan";
import { PlanOverlays } from "../week/PlanOverlays";
import { usePullAfterWrite } from "../week/usePullAfterWrite";
import { NoPlan } from "./NoPlan";
import { ShownPlan } from "./ShownPlan";
import { usePlanHeader } from "./usePlanHeader";

/** The active training plan, or with an id in the link any other. */
export function TrainingPlanScreen() {
  const { planId = null } = useRouteParams();
  const controller = useTrainingPlan(planId);
  const { intervalsSync, pullAfter } = usePullAfterWrite(controller.retryable);
  usePlanHeader(controller);

  const { loaded, failed, reload, plan, position } = controller;
  if (!loaded) return <ScreenBody>{failed && <LoadError onRetry={reload} />}</ScreenBody>;
  return (
    <>
      {plan && position ? (
        <ShownPlan controller={controller} plan={plan} position={position} pullAfter={pullAfter} />
      ) : (
        <NoPlan isGone={planId !== null} />
      )}
      <PlanOverlays plan={controller} intervalsSync={intervalsSync} />
    </>
  );
}
