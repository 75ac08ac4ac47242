import { toFuelTier } from "@/records/fuelTiers";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";

/**
 * What puts a mode on a span of days. For each day on which any of it changed, the profile's `past_modes`
 * have a line with that day and what these columns held before, the oldest first:
 * "2026-06-11 true 2026-06-07 2026-06-12 workout true 2026-06-10 long"
 * No value has a blank in it, and null is empty.
 */
const COLUMNS = [
  "recovery_mode_active",
  "recovery_start_date",
  "recovery_end_date",
  "recovery_reason",
  "pre_event_active",
  "pre_event_date",
  "pre_event_tier",
] as const;

/**
 * The profile with the modes that it had on the date, however they have changed since. What a fuel plan
 * asked to eat must not become a surplus when it ends, nor an illness during the plan a shortfall.
 */
export function withPastModes(profile: Profile, date: string): Profile {
  const nextChange = changesOf(profile).find((change) => dayOf(change) > date);
  return nextChange ? { ...profile, ...modesBefore(nextChange) } : profile;
}

/** The past modes after a change of the profile. The day itself has the new ones. */
export function rememberModes(before: Profile, after: Profile, today: string): string | null {
  if (COLUMNS.every((column) => after[column] === before[column])) return before.past_modes;
  const earlierChanges = changesOf(before).filter((change) => dayOf(change) < today);
  // With `before` instead, a fuel plan that is switched on and off again today would count for earlier days.
  const yesterday = withPastModes(before, shiftDay(today, -1));
  const change = [today, ...COLUMNS.map((column) => yesterday[column])].join(" ");
  return [...earlierChanges, change].join("\n");
}

function changesOf({ past_modes }: Profile): string[] {
  return past_modes ? past_modes.split("\n") : [];
}

function dayOf(change: string): string {
  return change.slice(0, "YYYY-MM-DD".length);
}

function modesBefore(change: string): Pick<Profile, (typeof COLUMNS)[number]> {
  const [, isRecovering, start, end, reason, isFuelling, eventDate, tier] = change.split(" ");
  return {
    recovery_mode_active: isRecovering === "true",
    recovery_start_date: start || null,
    recovery_end_date: end || null,
    recovery_reason: reason === "illness" ? "illness" : "workout",
    pre_event_active: isFuelling === "true",
    pre_event_date: eventDate || null,
    pre_event_tier: toFuelTier(tier),
  };
}
