import type { Profile } from "@/records/profile";
import { roundWhole } from "@/values/numbers";

export const RECOVERY_DAYS_DEFAULT = 3;
export const RECOVERY_DAYS_MIN = 1;
export const RECOVERY_DAYS_MAX = 14;

/** The least protein on recovery and illness days. */
const RECOVERY_PROTEIN_G_PER_KG = 1.8;

/** Both ends belong to the window; an illness that lasts has no end yet. */
export function isInRecoveryWindow(profile: Profile, date: string): boolean {
  const { recovery_mode_active, recovery_start_date: start, recovery_end_date: end } = profile;
  if (!recovery_mode_active || !start) return false;
  return start <= date && (!end || date <= end);
}

export function clampRecoveryDays(days: number): number {
  return Math.min(RECOVERY_DAYS_MAX, Math.max(RECOVERY_DAYS_MIN, roundWhole(days)));
}

export function calcRecoveryProteinFloorG(
  weightKg: number | null,
  isActive: boolean,
): number | null {
  return isActive && weightKg ? roundWhole(weightKg * RECOVERY_PROTEIN_G_PER_KG) : null;
}
