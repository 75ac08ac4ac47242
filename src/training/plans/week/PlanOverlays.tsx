import { AppAlert } from "@/ui/overlays/AppAlert";
import { CancelableBusyOverlay } from "@/ui/overlays/CancelableBusyOverlay";
import type { TrainingPlanController } from "../controller/planController.types";
import { usePlanBusyOverlay } from "../controller/usePlanBusyOverlay";
import type { usePullAfterWrite } from "./usePullAfterWrite";

interface PlanOverlaysProps {
  plan: TrainingPlanController;
  intervalsSync: ReturnType<typeof usePullAfterWrite>["intervalsSync"];
}

/** What a plan is busy with, and what came of it, over whatever its screen shows. */
export function PlanOverlays({ plan, intervalsSync }: PlanOverlaysProps) {
  const { busy, stage, cancel } = plan;
  const pulling = intervalsSync.syncing;
  return (
    <>
      <CancelableBusyOverlay {...usePlanBusyOverlay({ busy, stage, cancel, pulling })} />
      <AppAlert {...plan.alert} onClose={plan.clearAlert} />
      <AppAlert {...intervalsSync.alert} onClose={intervalsSync.clearAlert} />
    </>
  );
}
