import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import type { DailyTargets } from "@/diet/targets/calcDailyTargets";
import { groupedNumber, localNumber } from "@/i18n/localNumber";
import type { Profile } from "@/records/profile";
import type { MacroGrams } from "@/records/totals";
import { KCAL_PER_CARB, KCAL_PER_FAT, KCAL_PER_PROTEIN } from "@/values/energy";
import { type Formula, FormulaSection } from "./FormulaSection";

interface MacroFormulaInputs extends DailyTargets {
  profile: Profile;
  /** The carbohydrate that activities add to the day. */
  burnedCarbs?: number;
  /** The least protein that the day's mode asks for. */
  proteinFloorG?: number | null;
}

interface MacroFormulaSectionProps extends MacroFormulaInputs {
  metric: keyof MacroGrams;
}

/** How the target of one macro comes about, with the user's own numbers. */
export function MacroFormulaSection({ metric, ...inputs }: MacroFormulaSectionProps) {
  const { t } = useTranslation();
  return <FormulaSection {...FORMULAS[metric](inputs, t)} />;
}

const FORMULAS: Record<keyof MacroGrams, (inputs: MacroFormulaInputs, t: TFunction) => Formula> = {
  protein: ({ profile, protein_g, autoMacros, proteinMultiplier, proteinFloorG }, t) => {
    const { weight_kg: weightKg, protein_override: override } = profile;
    const isAtFloor = !!proteinFloorG && protein_g === proteinFloorG;
    return {
      label: t("profile.proteinFormulaLabel"),
      formula: t("profile.proteinFormula"),
      ...(weightKg
        ? {
            working: `= ${localNumber(weightKg)} × ${localNumber(proteinMultiplier)}`,
            result: perDay(protein_g ?? autoMacros?.protein_g ?? 0, t),
          }
        : { working: t("profile.proteinIncomplete") }),
      notes: [
        override !== null && t("profile.proteinOverrideActive", { value: groupedNumber(override) }),
        isAtFloor && t("profile.proteinFloorActive", { value: groupedNumber(proteinFloorG) }),
      ],
    };
  },

  fat: ({ kcalTarget, protein_g, carbs_g, fat_g, fatFloorG }, t) => {
    const isComplete = kcalTarget !== null && protein_g !== null && carbs_g !== null;
    return {
      label: t("profile.fatFormulaLabel"),
      formula: t("profile.fatFormula", { floor: groupedNumber(fatFloorG) }),
      ...(isComplete
        ? {
            working: `= (${groupedNumber(kcalTarget)} − ${groupedNumber(protein_g)} × ${KCAL_PER_PROTEIN} − ${groupedNumber(carbs_g)} × ${KCAL_PER_CARB}) ÷ ${KCAL_PER_FAT}`,
            result: perDay(fat_g ?? 0, t),
          }
        : { working: t("profile.fatIncomplete") }),
      notes: [
        fat_g === fatFloorG && t("profile.fatFloorActive", { value: groupedNumber(fatFloorG) }),
      ],
    };
  },

  carbs: ({ profile, carbs_g, baseCarbsG, burnedCarbs = 0 }, t) => {
    const { carbs_override: override } = profile;
    const hasActivity = burnedCarbs > 0 && baseCarbsG !== null;
    return {
      label: t("profile.carbsFormulaLabel"),
      formula: t("profile.carbsFormula"),
      ...(carbs_g === null
        ? { working: t("profile.carbsIncomplete") }
        : {
            working: hasActivity
              ? t("profile.carbsFromActivity", {
                  base: groupedNumber(baseCarbsG),
                  activity: groupedNumber(burnedCarbs),
                  total: groupedNumber(carbs_g),
                })
              : undefined,
            result: perDay(carbs_g, t),
          }),
      notes: [
        override !== null && t("profile.carbsOverrideActive", { value: groupedNumber(override) }),
      ],
    };
  },

  fiber: ({ fiber_g }, t) => ({
    label: t("profile.fiberFormulaLabel"),
    formula: t("profile.fiberFormula", { value: groupedNumber(fiber_g) }),
    result: perDay(fiber_g, t),
  }),
};

function perDay(grams: number, t: TFunction): string {
  return t("profile.gramsPerDay", { value: groupedNumber(grams) });
}
