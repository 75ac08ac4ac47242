import type { TFunction } from "i18next";
import {
  ACTIVITY_LEVELS,
  BUFFER_LEVELS,
  DEFICIT_LEVELS,
  TRAINING_LOAD_LEVELS,
} from "@/diet/profile/profileLevels";
import { groupedNumber, localNumber } from "@/i18n/localNumber";
import type { Profile } from "@/records/profile";
import { UNKNOWN } from "@/values/numbers";

export function fmtSex(sex: Profile["sex"], t: TFunction): string {
  if (!sex) return UNKNOWN;
  return t(sex === "male" ? "profile.sexMale" : "profile.sexFemale");
}

export function fmtActivity(activityLevel: string | null, t: TFunction): string {
  const level = ACTIVITY_LEVELS.find(({ value }) => value === activityLevel);
  return level ? t(level.labelKey) : UNKNOWN;
}

export function fmtTrainingLoad(trainingBackground: string | null, t: TFunction): string {
  if (trainingBackground === "custom") return t("trainingLoad.custom.label");
  const level = TRAINING_LOAD_LEVELS.find(({ value }) => value === trainingBackground);
  return level ? t(level.labelKey) : UNKNOWN;
}

export function fmtDeficit(kcal: number | null, t: TFunction): string {
  if (kcal === null) return UNKNOWN;
  if (kcal === 0) return t("profile.deficitMaintaining");
  const level = DEFICIT_LEVELS.find(({ amount }) => amount === kcal);
  return level ? t(level.labelKey) : t("profile.deficitCustom", { value: kcal });
}

export function fmtBuffer(kcal: number | null, t: TFunction): string {
  if (kcal === null) return UNKNOWN;
  if (kcal === 0) return t("profile.bufferNone");
  const level = BUFFER_LEVELS.find(({ amount }) => amount === kcal);
  return level ? t(level.labelKey) : t("profile.bufferCustom", { value: kcal });
}

export function fmtKcal(kcal: number | null): string {
  return kcal ? `${groupedNumber(kcal)} kcal` : UNKNOWN;
}

export function fmtGrams(grams: number | null): string {
  return grams === null ? UNKNOWN : localNumber(`${grams} g`);
}
