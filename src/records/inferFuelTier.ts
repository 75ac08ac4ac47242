import { roundWhole } from "@/values/numbers";
import type { EventRecord } from "./eventRecord";
import type { FuelTier } from "./fuelTiers";

/** What tells how long an event will take. */
export type EventEffort = Partial<Pick<EventRecord, "expected_min" | "distance_m" | "sport">>;

/** The tier that the user chose for an event, or else the one that its length suggests. */
export function effectiveFuelTier(event: EventEffort & Pick<EventRecord, "fuel_tier">): FuelTier {
  return event.fuel_tier ?? inferFuelTier(event);
}

export function inferFuelTier(event: EventEffort): FuelTier {
  return tierFromMinutes(estimateEventMinutes(event));
}

export function tierFromMinutes(minutes: number | null): FuelTier {
  if (minutes === null || minutes < 60) return "short";
  if (minutes < 90) return "medium";
  return minutes < 240 ? "long" : "ultra";
}

export function estimateEventMinutes(event: EventEffort): number | null {
  const { expected_min, distance_m, sport } = event;
  if (expected_min && expected_min > 0) return expected_min;
  if (!distance_m || distance_m <= 0) return null;
  return roundWhole((distance_m / 1000) * minutesPerKm(sport ?? ""));
}

function minutesPerKm(sport: string): number {
  if (/ride|bike|cycl/i.test(sport)) return 2;
  return /trail/i.test(sport) ? 6.5 : 5.5;
}

const LEGACY_LONG_DISTANCE_M = 18_000;

/**
 * The tier of a race that was stored before there were tiers, when only a flag told long races
 * from short ones. Null when the flag is not what the distance alone would have set: then the user
 * set it, and the stored tier, which was made from it, stays.
 */
export function reinferLegacyRaceTier(
  event: EventEffort & { long_event?: boolean | number | null },
): FuelTier | null {
  const isLongByDistance = (event.distance_m ?? 0) >= LEGACY_LONG_DISTANCE_M;
  if (Boolean(event.long_event) !== isLongByDistance) return null;
  return inferFuelTier({ ...event, expected_min: null });
}
