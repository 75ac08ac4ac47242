import { FUEL_TIERS, type FuelTier } from "./fuelTiers";

/** A stored text as a fuel tier; null for any other text. */
export function toFuelTier(value: unknown): FuelTier | null {
  return FUEL_TIERS.find((tier) => tier === value) ?? null;
}
