import type { Profile } from "@/records/profile";
import { type FuelTargets, fuelTargetsForDate } from "./fuelTargetsForDate";
import { NONE_STEP } from "./getFuelStep";
import { calcRecoveryProteinFloorG } from "./recoveryMode";
import { windowModeRules } from "./windowModes";

export interface ModeTargetOverrides extends FuelTargets {
  proteinFloorG: number | null;
}

/** What the day's mode changes about its targets. */
export function modeTargetOverrides(profile: Profile, date: string): ModeTargetOverrides {
  const { fuelOverrides, proteinFloor } = windowModeRules(profile, date);
  const fuel: FuelTargets = fuelOverrides
    ? fuelTargetsForDate(profile, date)
    : { step: NONE_STEP, carbsBaseOverrideG: null, fiberOverrideG: null };
  return {
    ...fuel,
    proteinFloorG: calcRecoveryProteinFloorG(profile.weight_kg, proteinFloor),
  };
}
