import { type FuelTier, toFuelTier } from "./fuelTiers";
import type { EventTableRow } from "./rows.types";

type Flag = "is_race" | "long_event" | "fuel_plan" | "dismissed_prompt";

/** A race or another event, or a planned training session. */
export interface EventRecord
  extends Omit<EventTableRow, Flag | "fuel_tier">,
    Record<Flag, boolean> {
  fuel_tier: FuelTier | null;
}

/** Events, sessions and the event of pre-event mode are dated at most this far ahead by hand. */
export const MANUAL_EVENT_MAX_LOOKAHEAD_DAYS = 730;

/** Cleans what older files and other devices may have stored. */
export function mapEventRow(row: EventTableRow): EventRecord {
  return {
    id: row.id,
    user_id: row.user_id,
    source: row.source === "intervals" ? "intervals" : "manual",
    intervals_id: row.intervals_id,
    name: row.name,
    date: row.date,
    priority: PRIORITIES.find((priority) => priority === row.priority) ?? null,
    sport: row.sport,
    distance_m: row.distance_m,
    is_race: Boolean(row.is_race),
    long_event: Boolean(row.long_event),
    fuel_tier: toFuelTier(row.fuel_tier),
    expected_min: row.expected_min ?? null,
    fuel_plan: Boolean(row.fuel_plan),
    dismissed_prompt: Boolean(row.dismissed_prompt),
    event_json: row.event_json,
    updated_at: row.updated_at,
    deleted_at: row.deleted_at,
    kind: row.kind === "session" ? "session" : "event",
  };
}

const PRIORITIES = ["A", "B", "C"] as const;
