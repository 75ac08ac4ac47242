import type { EventRecord } from "./eventRecord";

/** What an event or session is that was just begun by hand. */
export const blankEvent: Omit<EventRecord, "id" | "kind"> = {
  user_id: null,
  source: "manual",
  intervals_id: null,
  name: "",
  date: "",
  priority: null,
  sport: null,
  distance_m: null,
  is_race: false,
  long_event: false,
  fuel_tier: null,
  expected_min: null,
  fuel_plan: false,
  dismissed_prompt: false,
  event_json: null,
  updated_at: null,
  deleted_at: null,
};
