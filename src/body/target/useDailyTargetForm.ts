import { router } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { deleteDailyTarget, upsertDailyTarget } from "@/db/tables/dailyTargets";
import { useProfile } from "@/diet/profile/useProfile";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { useColors } from "@/ui/theme/theme";
import { isCalendarDate, todayISO } from "@/values/dates";
import { readAmount } from "@/values/numbers";
import { buildMacroCard } from "./buildMacroCard";
import { calcAutoProteinG, calcMacroSplit } from "./calcMacroSplit";

/** What the link to the form says of the day. */
interface DailyTargetRouteParams {
  date?: string;
  /** The calculated target in kcal. */
  tdee?: string;
  /** The target that the day has of its own. */
  currentKcal?: string;
  weightKg?: string;
  proteinOverride?: string;
  carbsOverride?: string;
  estimatedCarbs?: string;
}

interface TargetTexts {
  kcal: string;
  protein: string;
  carbs: string;
}

/** The form for the target of a single day. */
export function useDailyTargetForm() {
  const { t } = useTranslation();
  const colors = useColors();
  const db = useDatabase();
  const { profile } = useProfile();
  const params: DailyTargetRouteParams = useRouteParams();
  const { tdee = "", currentKcal } = params;
  const weightKg = readAmount(params.weightKg ?? "");
  const { alertMsg, showAlert, clearAlert } = useAppAlert();

  const autoProtein = weightKg > 0 ? String(calcAutoProteinG(weightKg, profile)) : "";
  const { computed, saved } = readStart(params, autoProtein);
  const [typed, setTyped] = useState<Partial<TargetTexts>>({});
  const texts = { ...saved, ...typed };
  const type = (text: Partial<TargetTexts>) => setTyped((before) => ({ ...before, ...text }));

  const kcal = readAmount(texts.kcal);
  const split =
    kcal > 0 && weightKg > 0
      ? calcMacroSplit({
          kcal,
          weightKg,
          proteinG: readWholeGrams(texts.protein),
          carbsG: readWholeGrams(texts.carbs),
          profile,
        })
      : null;

  const { save: run, isSaving } = useSaveGuard(
    async (change: (date: string) => Promise<unknown>) => {
      await change(params.date && isCalendarDate(params.date) ? params.date : todayISO());
      return router.back;
    },
  );
  const save = () => {
    if (kcal <= 0) return showAlert(t("dailyTarget.enterValidCalorieTarget"));
    return run((date) =>
      upsertDailyTarget(db, date, {
        kcal_target: kcal,
        // A stored 0 stands for a macro that the day leaves alone.
        protein_g: split?.protein ?? 0,
        fat_g: split?.fat ?? 0,
        carbs_g: split?.carbs ?? 0,
      }),
    );
  };

  return {
    kcal: texts.kcal,
    setKcal: (kcal: string) => type({ kcal }),
    tdee,
    macroCard:
      split &&
      buildMacroCard({
        split,
        weightKg,
        profile,
        texts,
        computed,
        onChangeProtein: (protein) => type({ protein }),
        onChangeCarbs: (carbs) => type({ carbs }),
        t,
        colors,
      }),
    isSaving,
    save,
    actions: {
      reset: tdee ? () => setTyped(computed) : null,
      restore: currentKcal ? () => setTyped({}) : null,
      useComputed: currentKcal ? () => run((date) => deleteDailyTarget(db, date)) : null,
    },
    alertMsg,
    clearAlert,
  };
}

/** What the calculation gives, and what the day has in place of that. */
function readStart(params: DailyTargetRouteParams, autoProtein: string) {
  const { tdee = "", estimatedCarbs = "" } = params;
  const computed: TargetTexts = { kcal: tdee, protein: autoProtein, carbs: estimatedCarbs };
  const saved: TargetTexts = {
    kcal: params.currentKcal || computed.kcal,
    protein: params.proteinOverride || computed.protein,
    carbs: params.carbsOverride || computed.carbs,
  };
  return { computed, saved };
}

function readWholeGrams(text: string): number {
  return Math.max(0, Math.trunc(readAmount(text)));
}
