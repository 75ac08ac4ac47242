import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import type { PlanRunStage } from "../coach/planRunContext.types";
import { I18N } from "../coach/TrainingGenerateError";
import type { PlanRunKind } from "./useTrainingRunStore";

interface PlanActivity {
  busy: PlanRunKind | null;
  stage: PlanRunStage | null;
  cancel: () => void;
  /** Whether a sync with intervals.icu runs anywhere in the app. */
  pulling: boolean;
}

/** What a plan's screen gives its `CancelableBusyOverlay`. A sync alone can't be cancelled. */
export function usePlanBusyOverlay({ busy, stage, cancel, pulling }: PlanActivity) {
  const { t } = useTranslation();
  return {
    visible: busy !== null || pulling,
    onCancel: busy === null ? undefined : cancel,
    message: busy === null ? t("trainings.plan.busy.sync") : planBusyMessage(t, busy, stage),
  };
}

function planBusyMessage(t: TFunction, busy: PlanRunKind, stage: PlanRunStage | null): string {
  return busy === "generate" ? t(I18N[stage ?? "generating"]) : t(`trainings.plan.busy.${busy}`);
}
