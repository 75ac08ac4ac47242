import type { TFunction } from "i18next";
import { PROTEIN_MULTIPLIER_MAX, PROTEIN_MULTIPLIER_MIN } from "@/diet/profile/profileLevels";
import type { Notice } from "./editor.types";

/** How a multiplier of one's own is entered, in grams per kg. */
export const MULTIPLIER_STEPPER = {
  step: 0.05,
  min: 0.5,
  max: 4,
  deltas: [-0.1, -0.05, 0.05, 0.1],
  decimals: 2,
};

/** An unusual multiplier is used all the same. */
export function outOfRangeNotice(multiplier: number, t: TFunction): Notice | undefined {
  const range = { min: PROTEIN_MULTIPLIER_MIN, max: PROTEIN_MULTIPLIER_MAX };
  if (multiplier >= range.min && multiplier <= range.max) return undefined;
  return {
    title: t("profile.proteinMultiplierOutOfRangeTitle"),
    message: t("profile.proteinMultiplierOutOfRangeBody", range),
  };
}
