import {
  calcDailyTargets,
  calcEffectiveProteinMultiplier,
  calcFatFloorG,
  calcFiberTargetG,
  calcMacrosFromWeight,
} from "@/diet/targets/calcDailyTargets";
import type { Profile } from "@/records/profile";
import { KCAL_PER_CARB, KCAL_PER_FAT, KCAL_PER_PROTEIN } from "@/values/energy";
import { roundWhole } from "@/values/numbers";

interface SplitInputs {
  kcal: number;
  weightKg: number;
  /** 0 for the automatic amount. */
  proteinG: number;
  carbsG: number;
  profile: Profile;
}

export type MacroSplit = ReturnType<typeof calcMacroSplit>;

/** Divides a day's energy: fat gets what protein and carbohydrate leave, but not too little. */
export function calcMacroSplit({ kcal, weightKg, proteinG, carbsG, profile }: SplitInputs) {
  const autoProteinG = calcAutoProteinG(weightKg, profile);
  const protein = proteinG || autoProteinG;
  const proteinAndCarbsKcal = protein * KCAL_PER_PROTEIN + carbsG * KCAL_PER_CARB;
  const fatFloorG = calcFatFloorG(weightKg, calcDailyTargets(profile).tdee);
  const leftFatG = roundWhole((kcal - proteinAndCarbsKcal) / KCAL_PER_FAT);
  const fat = Math.max(fatFloorG, leftFatG);
  const totalKcal = proteinAndCarbsKcal + fat * KCAL_PER_FAT;
  return {
    protein,
    carbs: carbsG,
    fat,
    fiber: calcFiberTargetG(profile.sex, profile.age),
    autoProteinG,
    fatFloorG,
    isFatAtFloor: leftFatG < fatFloorG,
    totalKcal,
    /** Above 0 when the macros have more energy than they should. */
    differenceKcal: roundWhole(totalKcal - kcal),
  };
}

/** 0 without a weight. */
export function calcAutoProteinG(weightKg: number, profile: Profile): number {
  return calcMacrosFromWeight(weightKg, proteinMultiplierOf(profile)).protein_g;
}

export function proteinMultiplierOf(profile: Profile): number {
  return calcEffectiveProteinMultiplier(profile.training_background, profile.protein_multiplier);
}
