import { type FuelTier, toFuelTier } from "./fuelTiers";
import type { ProfileTableRow } from "./rows.types";

type Flag =
  | "recovery_mode_active"
  | "protein_multiplier_is_custom"
  | "pre_event_active"
  | "pre_event_long_event"
  | "cut_breaks_enabled";

/** Columns that a profile read from the database carries along; nobody sets them through it. */
type CarriedColumn = "id" | "user_id" | "deleted_at" | "fat_override";

export interface Profile
  extends Omit<ProfileTableRow, Flag | CarriedColumn | "pre_event_tier">,
    Partial<Pick<ProfileTableRow, CarriedColumn>>,
    Record<Flag, boolean> {
  pre_event_tier: FuelTier | null;
}

export function withProfileBooleans(row: ProfileTableRow): Profile {
  return {
    ...row,
    recovery_mode_active: Boolean(row.recovery_mode_active),
    protein_multiplier_is_custom: Boolean(row.protein_multiplier_is_custom),
    pre_event_active: Boolean(row.pre_event_active),
    pre_event_long_event: Boolean(row.pre_event_long_event),
    cut_breaks_enabled: Boolean(row.cut_breaks_enabled),
    pre_event_tier: toFuelTier(row.pre_event_tier),
  };
}

/** Whether the user has told nothing about themselves yet: the profile may hold a language or keys. */
export function isBlankProfile({
  weight_kg,
  height_cm,
  age,
  sex,
}: Pick<ProfileTableRow, "weight_kg" | "height_cm" | "age" | "sex">): boolean {
  return [weight_kg, height_cm, age, sex].every((value) => value === null);
}
