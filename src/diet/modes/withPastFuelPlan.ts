import { type DeficitPhase, phaseOfDate } from "@/diet/cut/deficitForDate";
import { toFuelTier } from "@/records/fuelTiers";
import type { Profile } from "@/records/profile";
import { getFuelStep } from "./getFuelStep";

/**
 * The profile with the fuel plan that the day followed. What a plan asked to eat must not become a surplus
 * when it ends, or when another one takes its place; and it asked nothing of the days before it began.
 */
export function withPastFuelPlan(
  profile: Profile,
  date: string,
  phases: readonly DeficitPhase[],
): Profile {
  const hadBegun = date >= (profile.pre_event_since ?? "");
  const withoutPast = hadBegun ? profile : { ...profile, pre_event_active: false };
  const phase = phaseOfDate(phases, date);
  // A cut knows the days that it has paused for a plan: an illness may have come first.
  if (phase && phase.reason !== "pre_event") return withoutPast;
  const plan = pastPlans(profile).find(
    ({ eventDate, tier, start, end }) =>
      date >= start && date < end && getFuelStep(tier, eventDate, date).pauseDeficit,
  );
  if (plan) {
    const { eventDate: pre_event_date, tier: pre_event_tier } = plan;
    return { ...profile, pre_event_active: true, pre_event_date, pre_event_tier };
  }
  // Earlier versions kept no past plans. The last one still stands in the profile, switched off.
  const isLastOne = phase !== null && profile.past_fuel_plans === null;
  return isLastOne ? { ...profile, pre_event_active: true } : withoutPast;
}

type Memory = Pick<Profile, "pre_event_since" | "past_fuel_plans">;

/** What stays known of fuel plans after a change of the profile, which may end one and begin another. */
export function rememberFuelPlans(before: Profile, after: Profile, today: string): Memory {
  const { pre_event_date, pre_event_tier, pre_event_since, past_fuel_plans } = before;
  const goesOn = PLAN.every((column) => after[column] === before[column]);
  if (goesOn) return { pre_event_since, past_fuel_plans };
  const ended = [pre_event_date, pre_event_tier, today, pre_event_since ?? ""].join(" ");
  return {
    pre_event_since: after.pre_event_active ? today : null,
    past_fuel_plans: before.pre_event_active
      ? [past_fuel_plans, ended].filter(Boolean).join("\n")
      : past_fuel_plans,
  };
}

const PLAN = ["pre_event_active", "pre_event_date", "pre_event_tier"] as const;

function pastPlans({ past_fuel_plans }: Profile) {
  return (past_fuel_plans ?? "").split("\n").map((line) => {
    const [eventDate = "", tier, end = "", start = ""] = line.split(" ");
    return { eventDate, tier: toFuelTier(tier), start, end };
  });
}
