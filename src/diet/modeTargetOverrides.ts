import { DAY_MODES } from "./dayModes";
import { type FuelTargets, fuelTargetsForDate } from "./fuelTargetsForDate";
import { NONE_STEP } from "./getFuelStep";
import type { Profile } from "./profile";
import { calcRecoveryProteinFloorG } from "./recoveryMode";
import { winningWindowMode } from "./windowModes";

export interface ModeTargetOverrides extends FuelTargets {
  proteinFloorG: number | null;
}

/** What the day's mode changes about its targets. */
export function modeTargetOverrides(profile: Profile, date: string): ModeTargetOverrides {
  const { rules } = DAY_MODES[winningWindowMode(profile, date) ?? "normal"];
  const fuel: FuelTargets = rules.fuelOverrides
    ? fuelTargetsForDate(profile, date)
    : { step: NONE_STEP, carbsBaseOverrideG: null, fiberOverrideG: null };
  return {
    ...fuel,
    proteinFloorG: calcRecoveryProteinFloorG(profile.weight_kg, rules.proteinFloor),
  };
}
