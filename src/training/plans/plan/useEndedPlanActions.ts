import { router } from "expo-router";
import type { ParseKeys } from "i18next";
import { useTranslation } from "react-i18next";
import { logFailure } from "@/platform/logFailure";
import { IntervalsIcuError } from "@/training/intervals/api/IntervalsIcuError";
import { confirm, confirmWithToggle } from "@/ui/overlays/confirm";
import type { TrainingPlanController } from "../controller/planController.types";
import { IntervalsNotConnectedError, removalFailureKey } from "../lifecycle/removePlanWorkouts";
import { usePlanCleanup } from "./usePlanCleanup";

/** What the menu of an ended plan offers. Each asks first, and is null while there is nothing to do. */
export function useEndedPlanActions(controller: TrainingPlanController) {
  const { plan, weeks, closing, closePlan, showAlert } = controller;
  const { t } = useTranslation();
  const cleanup = usePlanCleanup(plan, weeks);

  const removeWorkouts = async () => {
    const title = t("trainings.history.removeWorkouts");
    const isSure = await confirm({
      title: t("trainings.history.removeWorkoutsTitle"),
      message: t("trainings.history.removeWorkoutsMessage"),
      confirmLabel: title,
    });
    if (!isSure) return;
    await closePlan(async () => {
      try {
        const count = await cleanup.removeWorkouts();
        showAlert(t("trainings.history.removeWorkoutsDone", { count }), title);
      } catch (error) {
        logFailure("Removing the workouts of an ended plan")(error);
        showAlert(t(removalFailureKey(error)), title);
      }
      return false;
    });
  };

  const deletePlan = async () => {
    const title = t("trainings.history.deletePlan");
    const { confirmed, toggled } = await confirmWithToggle({
      title: t("trainings.history.deleteTitle"),
      message: t("trainings.history.deleteMessage"),
      confirmLabel: title,
      toggle: cleanup.hasUpcomingWorkouts
        ? { label: t("trainings.history.alsoRemoveWorkouts"), defaultValue: false }
        : undefined,
    });
    if (!confirmed) return;
    await closePlan(async () => {
      try {
        await cleanup.deletePlan(toggled);
      } catch (error) {
        logFailure("Deleting a training plan")(error);
        showAlert(t(deletionFailureKey(error)), title);
        return false;
      }
      return router.back;
    });
  };

  const isIdle = plan?.status === "ended" && !closing;
  return {
    removeWorkouts: isIdle && cleanup.canRemoveWorkouts ? removeWorkouts : null,
    deletePlan: isIdle ? deletePlan : null,
  };
}

/** A deletion may begin with the workouts on intervals.icu. */
function deletionFailureKey(error: unknown): ParseKeys {
  const isOfWorkouts =
    error instanceof IntervalsNotConnectedError || error instanceof IntervalsIcuError;
  return isOfWorkouts ? removalFailureKey(error) : "trainings.plan.errors.unknown";
}
