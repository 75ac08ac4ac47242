import type { TagColorKey } from "@/values/tagColors";

/** How long an endurance event lasts, which decides how the days before it are fuelled. */
export const FUEL_TIERS = ["short", "medium", "long", "ultra"] as const;

export type FuelTier = (typeof FUEL_TIERS)[number];

/** The tag colour of each tier's badges. */
export const FUEL_TIER_COLOR = {
  short: "emerald",
  medium: "sky",
  long: "amber",
  ultra: "orange",
} as const satisfies Record<FuelTier, TagColorKey>;

/** The minutes proposed for an event when a tier is chosen that its own minutes don't fit. */
export const FUEL_TIER_TYPICAL_MIN: Record<FuelTier, number> = {
  short: 45,
  medium: 75,
  long: 150,
  ultra: 360,
};

/** A stored text as a fuel tier; null for any other text. */
export function toFuelTier(value: unknown): FuelTier | null {
  return FUEL_TIERS.find((tier) => tier === value) ?? null;
}

export function isLongTier(tier: FuelTier | null | undefined): boolean {
  return tier === "long" || tier === "ultra";
}
