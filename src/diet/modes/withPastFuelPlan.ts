import { type DeficitPhase, phaseOfDate } from "@/diet/cut/deficitForDate";
import type { Profile } from "@/records/profile";

/**
 * The profile as it was on a day that followed a fuel plan. The plan is switched off after the
 * event, and what it asked to eat must not become a surplus by that. Only a cut remembers the days.
 */
export function withPastFuelPlan(
  profile: Profile,
  date: string,
  phases: readonly DeficitPhase[],
): Profile {
  if (profile.pre_event_active || phaseOfDate(phases, date)?.reason !== "pre_event") return profile;
  return { ...profile, pre_event_active: true };
}
