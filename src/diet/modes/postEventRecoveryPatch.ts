import type { FuelTier } from "@/records/fuelTiers";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";
import { FUEL_PRESETS } from "./getFuelStep";
import { isInRecoveryWindow } from "./recoveryMode";

type RecoveryPatch = Pick<
  Profile,
  | "recovery_mode_active"
  | "recovery_days"
  | "recovery_start_date"
  | "recovery_end_date"
  | "recovery_last_reprompt_date"
  | "recovery_reason"
>;

/** Starts the recovery that follows the event of pre-event mode; null when there is none to start. */
export function postEventRecoveryPatch(profile: Profile, today: string): RecoveryPatch | null {
  const days = postEventRecoveryDays(profile.pre_event_tier);
  if (days === 0 || !profile.pre_event_date) return null;
  const start = shiftDay(profile.pre_event_date, 1);
  const end = shiftDay(profile.pre_event_date, days);
  if (end < today || isInRecoveryWindow(profile, start)) return null;
  return {
    recovery_mode_active: true,
    recovery_days: days,
    recovery_start_date: start,
    recovery_end_date: end,
    recovery_last_reprompt_date: null,
    recovery_reason: "workout",
  };
}

function postEventRecoveryDays(tier: FuelTier | null): number {
  return tier ? FUEL_PRESETS[tier].recoveryDays : 0;
}
