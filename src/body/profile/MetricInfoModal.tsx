import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import {
  ACTIVITY_LEVELS,
  PROTEIN_MULTIPLIER_MAX,
  PROTEIN_MULTIPLIER_MIN,
  TRAINING_LOAD_LEVELS,
} from "@/diet/profile/profileLevels";
import { calcDailyTargets, calcTarget, type DailyTargets } from "@/diet/targets/calcDailyTargets";
import { groupedNumber, localNumber } from "@/i18n/localNumber";
import type { Profile } from "@/records/profile";
import type { MacroGrams } from "@/records/totals";
import { type Formula, FormulaSection } from "@/today/macros/FormulaSection";
import { MacroFormulaSection } from "@/today/macros/MacroFormulaSection";
import { Button } from "@/ui/Button";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useLastGiven } from "@/ui/useLastGiven";

export type MetricKey = keyof typeof FORMULAS | keyof MacroGrams;

interface MetricInfoModalProps {
  /** Null closes the sheet. */
  metric: MetricKey | null;
  profile: Profile;
  onClose: () => void;
}

/** Explains a figure of the profile with the user's own numbers. */
export function MetricInfoModal({ metric, profile, onClose }: MetricInfoModalProps) {
  const { t } = useTranslation();
  const shownMetric = useLastGiven(metric);
  return (
    <BottomSheet
      visible={metric !== null}
      title={shownMetric ? t(TITLE_KEYS[shownMetric]) : undefined}
      onClose={onClose}
      footer={<Button size="md" label={t("common.gotIt")} onPress={onClose} />}
    >
      {shownMetric && (
        <View className="gap-4">
          <MetricFormula metric={shownMetric} profile={profile} />
          <MutedText size="fine">{t("profile.estimatesDisclaimer")}</MutedText>
        </View>
      )}
    </BottomSheet>
  );
}

const TITLE_KEYS = {
  rmr: "profile.rmrSubtitle",
  tdee: "profile.tdeeSubtitle",
  target: "profile.targetSubtitle",
  proteinMultiplier: "profile.proteinMultiplierLabel",
  protein: "profile.protein",
  fat: "profile.fat",
  carbs: "profile.carbs",
  fiber: "profile.fiber",
} as const;

function MetricFormula({ metric, profile }: { metric: MetricKey; profile: Profile }) {
  const { t } = useTranslation();
  const targets = calcDailyTargets(profile);
  return metric in FORMULAS ? (
    <FormulaSection {...FORMULAS[metric as keyof typeof FORMULAS](profile, targets, t)} />
  ) : (
    <MacroFormulaSection metric={metric as keyof MacroGrams} profile={profile} {...targets} />
  );
}

const FORMULAS = {
  /** The estimate, also while the user's own value is in use. */
  rmr: (profile: Profile, { estimatedRmr }: DailyTargets, t: TFunction): Formula => {
    const { weight_kg, height_cm, age, sex, rmr_override: override } = profile;
    const sexTerm = t(sex === "male" ? "profile.rmrSexTermMale" : "profile.rmrSexTermFemale");
    const [weight, height] = [localNumber(weight_kg ?? 0), localNumber(height_cm ?? 0)];
    return {
      label: t("profile.rmrFormulaLabel"),
      formula: t("profile.rmrFormula", { sexTerm }),
      ...(estimatedRmr === null
        ? { working: t("profile.rmrIncomplete") }
        : {
            working: `= 10 × ${weight} + ${localNumber(6.25)} × ${height} − 5 × ${age} ${sexTerm}`,
            result: perDay(estimatedRmr, t),
          }),
      notes: [
        override !== null && t("profile.rmrOverrideActive", { value: groupedNumber(override) }),
      ],
    };
  },

  tdee: (profile: Profile, { rmr, tdee }: DailyTargets, t: TFunction): Formula => {
    const level = ACTIVITY_LEVELS.find(({ value }) => value === profile.activity_level);
    return {
      label: t("profile.tdeeFormulaLabel"),
      formula: t("profile.tdeeFormula"),
      ...(rmr && tdee !== null && level
        ? {
            working: `= ${groupedNumber(rmr)} × ${localNumber(level.multiplier)} (${t(level.labelKey)})`,
            result: perDay(tdee, t),
          }
        : { working: t("profile.tdeeIncomplete") }),
    };
  },

  target: (profile: Profile, { tdee }: DailyTargets, t: TFunction): Formula => {
    const deficitKcal = profile.deficit_kcal ?? 0;
    return {
      label: t("profile.targetFormulaLabel"),
      formula: t("profile.targetFormula"),
      ...(tdee === null
        ? { working: t("profile.targetIncomplete") }
        : {
            working: `= ${groupedNumber(tdee)} − ${groupedNumber(deficitKcal)}`,
            result: perDay(calcTarget(tdee, deficitKcal), t),
          }),
    };
  },

  proteinMultiplier: (
    profile: Profile,
    { proteinMultiplier }: DailyTargets,
    t: TFunction,
  ): Formula => {
    const { training_background, protein_multiplier_is_custom: isCustom } = profile;
    const preset = TRAINING_LOAD_LEVELS.find(({ value }) => value === training_background);
    return {
      label: t("profile.proteinMultiplierFormulaLabel"),
      formula: t("profile.proteinMultiplierFormula"),
      working:
        preset && !isCustom
          ? t("profile.proteinMultiplierFromPreset", { preset: t(preset.labelKey) })
          : undefined,
      result: `${localNumber(proteinMultiplier)} ${t("profile.proteinMultiplierUnit")}`,
      notes: [
        isCustom && t("profile.proteinMultiplierCustomActive"),
        profile.protein_override !== null && t("profile.proteinMultiplierOverriddenNote"),
        t("profile.proteinMultiplierRange", {
          min: PROTEIN_MULTIPLIER_MIN,
          max: PROTEIN_MULTIPLIER_MAX,
        }),
      ],
    };
  },
};

function perDay(kcal: number, t: TFunction): string {
  return t("profile.kcalPerDay", { value: groupedNumber(kcal) });
}
