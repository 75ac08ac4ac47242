import type { TFunction } from "i18next";
import type { Profile } from "@/records/profile";
import type { Palette } from "@/ui/theme/palette";
import { KCAL_PER_CARB, KCAL_PER_FAT, KCAL_PER_FIBER, KCAL_PER_PROTEIN } from "@/values/energy";
import { readAmount, roundWhole } from "@/values/numbers";
import { type MacroSplit, proteinMultiplierOf } from "./calcMacroSplit";
import type { DailyTargetMacroCardProps } from "./DailyTargetMacroCard";

interface MacroCardInputs {
  split: MacroSplit;
  weightKg: number;
  profile: Profile;
  texts: { protein: string; carbs: string };
  /** What the profile asks for; the carbohydrate may be missing. */
  computed: { protein: string; carbs: string };
  onChangeProtein: (text: string) => void;
  onChangeCarbs: (text: string) => void;
  t: TFunction;
  colors: Palette;
}

/** What the card says about each macro. */
export function buildMacroCard(inputs: MacroCardInputs): DailyTargetMacroCardProps {
  const { split, texts, onChangeProtein, onChangeCarbs, t, colors } = inputs;
  const { protein, carbs, fat, fiber, fatFloorG, totalKcal } = split;
  const kcalNote = (kcal: number) => t("dailyTarget.kcalValue", { kcal: roundWhole(kcal) });
  const fatFloor = t(
    split.isFatAtFloor ? "dailyTarget.fatHeldAtFloor" : "dailyTarget.fatFloorMin",
    { grams: fatFloorG },
  );
  const fiberKcal = fiber * KCAL_PER_FIBER;
  return {
    sectionLabel: t("dailyTarget.autoMacroSplit"),
    protein: {
      label: t("dailyTarget.protein"),
      kcalNote: kcalNote(protein * KCAL_PER_PROTEIN),
      value: texts.protein,
      onChangeText: onChangeProtein,
      ...explainProtein(inputs),
    },
    carbs: {
      label: t("dailyTarget.carbs"),
      kcalNote: kcalNote(carbs * KCAL_PER_CARB),
      value: texts.carbs,
      onChangeText: onChangeCarbs,
      ...explainCarbs(inputs),
    },
    fat: {
      label: t("dailyTarget.fat"),
      caption: `${t("dailyTarget.fatFormula")} · ${fatFloor}`,
      kcalNote: kcalNote(fat * KCAL_PER_FAT),
      valueText: `${fat} g`,
    },
    fiber: {
      label: t("dailyTarget.fiber"),
      caption: t("dailyTarget.fiberFormula"),
      kcalNote: kcalNote(fiberKcal),
      valueText: `${fiber} g`,
    },
    split: {
      label: t("dailyTarget.calorieSplit"),
      statusText: splitStatus(split, t),
      statusColor: split.isFatAtFloor ? colors.warning : colors.sub,
      netText: t("dailyTarget.netOfFiber", {
        fiberG: fiber,
        net: roundWhole(totalKcal + fiberKcal),
      }),
      totalNote: kcalNote(totalKcal),
    },
  };
}

function explainProtein({
  split,
  weightKg,
  profile,
  computed,
  onChangeProtein,
  t,
}: MacroCardInputs) {
  if (split.protein === split.autoProteinG) {
    const mult = proteinMultiplierOf(profile);
    return { caption: t("dailyTarget.perKgFormula", { mult, weight: roundWhole(weightKg) }) };
  }
  return {
    caption: t("dailyTarget.proteinAutoRef", { grams: split.autoProteinG }),
    reset: { label: t("dailyTarget.useAuto"), onPress: () => onChangeProtein(computed.protein) },
  };
}

function explainCarbs({ split, computed, onChangeCarbs, t }: MacroCardInputs) {
  const estimatedG = Math.trunc(readAmount(computed.carbs));
  if (computed.carbs === "" || split.carbs === estimatedG) {
    return { caption: t("dailyTarget.carbsFillFormula", { grams: split.carbs }) };
  }
  return {
    caption: t("dailyTarget.carbsCustomRef", { grams: estimatedG }),
    reset: { label: t("dailyTarget.useAuto"), onPress: () => onChangeCarbs(computed.carbs) },
  };
}

/** While fat takes the rest, the difference comes from its whole grams alone. */
const ROUNDING_KCAL = 5;

function splitStatus({ isFatAtFloor, differenceKcal }: MacroSplit, t: TFunction): string {
  const kcal = Math.abs(differenceKcal);
  if (isFatAtFloor) return t("dailyTarget.totalOverTrim", { kcal });
  if (kcal <= ROUNDING_KCAL) return t("dailyTarget.totalMatches");
  return t(differenceKcal > 0 ? "dailyTarget.totalOver" : "dailyTarget.totalUnder", { kcal });
}
