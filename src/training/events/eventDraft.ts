import { blankEvent } from "@/records/blankEvent";
import type { EventRecord } from "@/records/eventRecord";
import { FUEL_TIER_TYPICAL_MIN, type FuelTier, isLongTier } from "@/records/fuelTiers";
import { effectiveFuelTier, estimateEventMinutes, tierFromMinutes } from "@/records/inferFuelTier";
import { nowIso } from "@/values/dates";

/** What the form for an event holds. */
export interface EventDraft {
  name: string;
  date: string;
  tier: FuelTier;
  minutesText: string;
  hasFuelPlan: boolean;
}

export function draftOf(event: EventRecord | null): EventDraft {
  return {
    name: event?.name ?? "",
    date: event?.date ?? "",
    tier: event ? effectiveFuelTier(event) : "short",
    minutesText: String(event?.expected_min ?? ""),
    hasFuelPlan: event?.fuel_plan ?? true,
  };
}

/** The tier follows the minutes. */
export function withMinutes(draft: EventDraft, minutesText: string): EventDraft {
  const minutes = readMinutes(minutesText);
  const tier = minutes === null ? draft.tier : tierFromMinutes(minutes);
  return { ...draft, minutesText, tier };
}

/** Minutes of another tier make room for typical ones. */
export function withTier(draft: EventDraft, tier: FuelTier): EventDraft {
  const { minutesText } = draft;
  const fits = isWhole(minutesText) && tierFromMinutes(Number(minutesText)) === tier;
  return { ...draft, tier, minutesText: fits ? minutesText : String(FUEL_TIER_TYPICAL_MIN[tier]) };
}

/** Those that its distance suggests, or typical ones of the chosen tier. */
export function exampleMinutes(event: EventRecord | null, tier: FuelTier): number {
  const guess = event && estimateEventMinutes({ ...event, expected_min: null });
  return guess && tierFromMinutes(guess) === tier ? guess : FUEL_TIER_TYPICAL_MIN[tier];
}

/** Name and date of a race from the training platform stay what they are there. */
export function toEvent(draft: EventDraft, event: EventRecord | null, id: string): EventRecord {
  const { tier } = draft;
  const own = event?.source !== "intervals" && { name: draft.name.trim(), date: draft.date };
  return {
    kind: "event",
    ...blankEvent,
    ...event,
    ...own,
    id,
    is_race: true,
    long_event: isLongTier(tier),
    fuel_tier: tier,
    expected_min: readMinutes(draft.minutesText),
    fuel_plan: draft.hasFuelPlan,
    updated_at: nowIso(),
    deleted_at: null,
  };
}

function readMinutes(text: string): number | null {
  return isWhole(text) && Number(text) > 0 ? Number(text) : null;
}

function isWhole(text: string): boolean {
  return /^\d+$/.test(text);
}
