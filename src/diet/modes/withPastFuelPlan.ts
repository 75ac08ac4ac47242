import { type DeficitPhase, phaseOfDate } from "@/diet/cut/deficitForDate";
import { toFuelTier } from "@/records/fuelTiers";
import type { Profile } from "@/records/profile";
import { getFuelStep } from "./getFuelStep";

/**
 * The profile as it was on a day that followed a fuel plan. What the plan asked to eat must not become
 * a surplus when it ends, or when another one takes its place.
 */
export function withPastFuelPlan(
  profile: Profile,
  date: string,
  phases: readonly DeficitPhase[],
): Profile {
  const phase = phaseOfDate(phases, date);
  // A plan may have begun late, and a cut knows the days that it has paused for it.
  if (phase && phase.reason !== "pre_event") return profile;
  const plan = pastPlans(profile).find(
    ({ eventDate, tier, end }) => date < end && getFuelStep(tier, eventDate, date).pauseDeficit,
  );
  if (plan) {
    const { eventDate: pre_event_date, tier: pre_event_tier } = plan;
    return { ...profile, pre_event_active: true, pre_event_date, pre_event_tier };
  }
  // Earlier versions kept no past plans. The last one still stands in the profile, switched off.
  const isLastOne = phase !== null && profile.past_fuel_plans === null;
  return isLastOne ? { ...profile, pre_event_active: true } : profile;
}

/** The past plans after a change of the profile, which may have ended the one that it followed. */
export function addPastFuelPlan(before: Profile, after: Profile, today: string): string | null {
  const { pre_event_active, pre_event_date: eventDate, pre_event_tier: tier } = before;
  const goesOn =
    after.pre_event_active && after.pre_event_date === eventDate && after.pre_event_tier === tier;
  if (!pre_event_active || goesOn) return before.past_fuel_plans;
  const ended = `${eventDate} ${tier} ${today}`;
  return before.past_fuel_plans ? `${before.past_fuel_plans}\n${ended}` : ended;
}

/** Each ended on the first day without it. */
function pastPlans({ past_fuel_plans }: Profile) {
  return (past_fuel_plans ?? "").split("\n").map((line) => {
    const [eventDate = "", tier, end = ""] = line.split(" ");
    return { eventDate, tier: toFuelTier(tier), end };
  });
}
