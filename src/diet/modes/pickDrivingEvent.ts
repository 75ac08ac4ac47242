import type { EventRecord } from "@/records/eventRecord";
import { type EventEffort, effectiveFuelTier } from "@/records/inferFuelTier";
import type { Profile } from "@/records/profile";
import { getFuelPlanStart } from "./getFuelStep";

/** What the fuel rules read of an event. */
export type FuelEvent = EventEffort &
  Pick<EventRecord, "kind" | "date" | "priority" | "fuel_tier" | "fuel_plan" | "deleted_at">;

/** The event that pre-event mode follows today: one whose plan has begun, important ones first. */
export function pickDrivingEvent<Event extends FuelEvent>(
  events: Event[],
  today: string,
): Event | null {
  return events
    .filter((event) => isPlanned(event) && event.date >= today && hasPlanBegun(event, today))
    .reduce<Event | null>(
      (first, event) => (first && orderOf(first) <= orderOf(event) ? first : event),
      null,
    );
}

function isPlanned({ kind, fuel_plan, deleted_at }: FuelEvent): boolean {
  return kind === "event" && fuel_plan && !deleted_at;
}

function hasPlanBegun(event: FuelEvent, today: string): boolean {
  return getFuelPlanStart(effectiveFuelTier(event), event.date) <= today;
}

/** Sorts by priority A, B, C and none, then by date. */
function orderOf({ priority, date }: FuelEvent): string {
  return `${priority ?? "none"} ${date}`;
}

/** Starts pre-event mode for the event, or moves it there; null when nothing would change. */
export function planProfilePatch(
  event: FuelEvent | null,
  profile: Profile,
): Pick<Profile, "pre_event_active" | "pre_event_date" | "pre_event_tier"> | null {
  if (!event) return null;
  const tier = effectiveFuelTier(event);
  const isFollowed =
    profile.pre_event_active &&
    profile.pre_event_date === event.date &&
    profile.pre_event_tier === tier;
  return isFollowed
    ? null
    : { pre_event_active: true, pre_event_date: event.date, pre_event_tier: tier };
}

/** Whether pre-event mode has to end because the event that it follows was changed or deleted. */
export function stopsDrivingPlan(
  profile: Profile,
  before: FuelEvent | null,
  after: FuelEvent | null,
  today: string,
): boolean {
  if (!before || !isFollowedBy(profile, before)) return false;
  return !after || !isFollowedBy(profile, after) || !hasPlanBegun(after, today);
}

/** Whether pre-event mode has to end because no planned event is left on its date. */
export function removedDrivingPlan(
  profile: Profile,
  before: FuelEvent[],
  after: FuelEvent[],
): boolean {
  const isFollowed = (event: FuelEvent) => isFollowedBy(profile, event);
  return before.some(isFollowed) && !after.some(isFollowed);
}

function isFollowedBy(profile: Profile, event: FuelEvent): boolean {
  return profile.pre_event_active && isPlanned(event) && event.date === profile.pre_event_date;
}
