import { type DeficitPhase, phaseOfDate } from "@/diet/cut/deficitForDate";
import type { Profile } from "@/records/profile";
import { todayISO } from "@/values/dates";

/**
 * The profile as it was on a day that followed a fuel plan. The plan is switched off after the
 * event, and what it asked to eat must not become a surplus by that.
 */
export function withPastFuelPlan(
  profile: Profile,
  date: string,
  phases: readonly DeficitPhase[],
): Profile {
  const { pre_event_active, pre_event_date } = profile;
  if (pre_event_active) return profile;
  const phase = phaseOfDate(phases, date);
  // Only a cut remembers the days. Without one, the last plan is taken to have run until its event.
  const hadPlan = phase
    ? phase.reason === "pre_event"
    : pre_event_date !== null && pre_event_date < todayISO();
  return hadPlan ? { ...profile, pre_event_active: true } : profile;
}
