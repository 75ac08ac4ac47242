import { type ReconcileCounts, reconcileCalendar } from "@/db/calendar/reconcileCalendar";
import { listUpcomingEvents } from "@/db/tables/events";
import { removedDrivingPlan } from "@/diet/modes/pickDrivingEvent";
import type { Database } from "@/platform/database/database.types";
import { toEventMetrics } from "@/records/calendarMetrics";
import { serializeEventMetrics } from "@/records/eventMetrics";
import { isLongTier } from "@/records/fuelTiers";
import { inferFuelTier } from "@/records/inferFuelTier";
import type { IntervalsRace } from "@/records/intervals.types";
import type { Profile } from "@/records/profile";
import { todayISO } from "@/values/dates";

/** Takes over the races of the training platform, and ends pre-event mode when its event is gone. */
export async function reconcileIntervalsEventsKeepingPlan(
  db: Database,
  races: readonly IntervalsRace[],
  profile: Profile,
  updateProfile: (patch: Pick<Profile, "pre_event_active">) => Promise<unknown>,
): Promise<ReconcileCounts> {
  const date = profile.pre_event_active ? profile.pre_event_date : null;
  // A race is always gone on the day after it. Pre-event mode then ends with the start of recovery.
  if (!date || date < todayISO()) return reconcileIntervalsEvents(db, races);

  const before = await listUpcomingEvents(db, date);
  const counts = await reconcileIntervalsEvents(db, races);
  const after = await listUpcomingEvents(db, date);
  if (removedDrivingPlan(profile, before, after)) await updateProfile({ pre_event_active: false });
  return counts;
}

/** The races are all that are still to come; those that are stored beside them are deleted. */
export function reconcileIntervalsEvents(
  db: Database,
  races: readonly IntervalsRace[],
): Promise<ReconcileCounts> {
  return reconcileCalendar(db, { kind: "event", items: races, toColumns });
}

function toColumns(race: IntervalsRace) {
  const { name, date, priority, sport, distanceM: distance_m } = race;
  const fuel_tier = inferFuelTier({ distance_m, sport });
  return {
    synced: {
      name,
      date,
      priority,
      sport,
      distance_m,
      event_json: serializeEventMetrics(toEventMetrics(race)),
    },
    initial: {
      fuel_tier,
      long_event: Number(isLongTier(fuel_tier)),
      expected_min: null,
      fuel_plan: 1,
    },
  };
}
