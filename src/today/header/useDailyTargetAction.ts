import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { getDayTarget } from "@/db/tables/dailyTargets";
import { deficitForDate } from "@/diet/cut/deficitForDate";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { useUIStore } from "@/diet/day/useUIStore";
import { useProfile } from "@/diet/profile/useProfile";
import { calcDailyTargets } from "@/diet/targets/calcDailyTargets";
import { logFailure } from "@/platform/logFailure";
import { showToast } from "@/ui/overlays/ToastHost";
import { buildRoute } from "@/values/buildRoute";
import { roundWhole } from "@/values/numbers";

/** The way to the targets of the shown day, which the user can replace. */
export function useDailyTargetAction() {
  const { t } = useTranslation();
  const db = useDatabase();
  const { profile } = useProfile();
  const phases = useDeficitPhases();
  const deficitKcal = useUIStore((state) => deficitForDate(phases, state.currentDate));
  const { kcalTarget, estimatedCarbs } = calcDailyTargets(profile, { deficitKcal });

  const goToDailyTarget = async () => {
    const date = useUIStore.getState().currentDate;
    const override = await getDayTarget(db, date);
    const route = buildRoute("/daily-target", {
      date,
      tdee: kcalTarget,
      currentKcal: override?.kcal_target,
      weightKg: profile.weight_kg,
      // A stored 0 stands for a macro without a target of its own.
      proteinOverride: override?.protein_g || profile.protein_override || null,
      carbsOverride: override?.carbs_g || profile.carbs_override || null,
      estimatedCarbs,
    });
    router.navigate(route);
  };

  return {
    label: kcalTarget
      ? t("today.editDailyTargetWithTdee", { tdee: roundWhole(kcalTarget) })
      : t("today.editDailyTarget"),
    open: () => {
      goToDailyTarget().catch((error) => {
        logFailure("Reading the day's target")(error);
        showToast(t("common.databaseFailed"));
      });
    },
  };
}
