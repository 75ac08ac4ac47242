import type { Profile } from "@/records/profile";
import { roundWhole } from "@/values/numbers";
import { type FuelStep, getFuelStep, NONE_STEP } from "./getFuelStep";

export interface FuelTargets {
  step: FuelStep;
  carbsBaseOverrideG: number | null;
  fiberOverrideG: number | null;
}

export function fuelTargetsForDate(profile: Profile, date: string): FuelTargets {
  const { pre_event_active, pre_event_tier, pre_event_date, weight_kg: weightKg } = profile;
  const step = pre_event_active ? getFuelStep(pre_event_tier, pre_event_date, date) : NONE_STEP;
  return {
    step,
    carbsBaseOverrideG: step.carbsPerKg && weightKg ? roundWhole(weightKg * step.carbsPerKg) : null,
    fiberOverrideG: step.fiberG,
  };
}
