import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useToday } from "@/diet/day/useToday";
import { logFailure } from "@/platform/logFailure";
import { useIntervalsConnection } from "@/training/intervals/useIntervalsConnection";
import type { Leave } from "@/ui/forms/useSaveGuard";
import { confirmWithToggle } from "@/ui/overlays/confirm";
import { planTargetName } from "../facts/planTargetName";
import { endTrainingPlan } from "../lifecycle/endTrainingPlan";
import { removalFailureKey, removePlanWorkouts } from "../lifecycle/removePlanWorkouts";
import { pushPlanSeasonEnd } from "../lifecycle/seasonMarkers";
import { useHasWorkoutsToRemove } from "../lifecycle/useHasWorkoutsToRemove";
import type { PlanState, TrainingPlanController } from "./planController.types";

type Screen = Pick<TrainingPlanController, "closePlan" | "showAlert"> & {
  isBlocked: () => boolean;
};

/** Ends the plan on a screen, after a question, and leaves the screen. Not while anything runs. */
export function useEndPlan({ plan, weeks, event }: PlanState, screen: Screen) {
  const { isBlocked, closePlan, showAlert } = screen;
  const { t } = useTranslation();
  const db = useDatabase();
  const today = useToday();
  const { credentials } = useIntervalsConnection();
  const hasWorkouts = useHasWorkoutsToRemove(weeks, today) && credentials !== null;

  return async (): Promise<void> => {
    if (!plan || isBlocked()) return;
    const { confirmed, toggled: removesWorkouts } = await confirmWithToggle({
      title: t("trainings.plan.endTitle"),
      message: t("trainings.plan.endMessage"),
      confirmLabel: t("trainings.plan.end"),
      toggle: hasWorkouts
        ? { label: t("trainings.history.alsoRemoveWorkouts"), defaultValue: false }
        : undefined,
    });
    if (!confirmed || isBlocked()) return;

    const end = async (): Promise<Leave> => {
      try {
        await endTrainingPlan(db, plan);
      } catch (error) {
        logFailure("Ending a training plan")(error);
        showAlert(t("trainings.plan.errors.unknown"), t("trainings.plan.errorTitle"));
        return false;
      }
      if (credentials) {
        void pushPlanSeasonEnd(credentials, plan, today, planTargetName(plan, event?.name ?? null));
      }
      try {
        const ended = { id: plan.id, status: "ended" } as const;
        if (removesWorkouts) await removePlanWorkouts({ db, plan: ended, credentials, today });
      } catch (error) {
        logFailure("Removing the workouts of an ended plan")(error);
        showAlert(t(removalFailureKey(error)), t("trainings.plan.end"));
        return false;
      }
      return router.back;
    };
    await closePlan(end);
  };
}
