import { toFuelTier } from "@/records/fuelTiers";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";

/**
 * The profile with the modes that it had on the date, however they have changed since. What a fuel plan
 * asked to eat must not become a surplus when it ends, nor an illness during the plan a shortfall.
 */
export function withPastModes(profile: Profile, date: string): Profile {
  const line = linesOf(profile.past_modes).find((line) => date < untilOf(line));
  return line ? { ...profile, ...readModes(line) } : profile;
}

/** The past modes after a change of the profile. The day itself has the new ones. */
export function rememberModes(before: Profile, after: Profile, today: string): string | null {
  if (COLUMNS.every((column) => after[column] === before[column])) return before.past_modes;
  // Not those of `before`, which may have changed today already.
  const yesterdays = withPastModes(before, shiftDay(today, -1));
  const older = linesOf(before.past_modes).filter((line) => untilOf(line) < today);
  return [...older, [today, ...COLUMNS.map((column) => yesterdays[column])].join(" ")].join("\n");
}

/** What puts a mode on a span of days, in the order in which a line holds it. */
const COLUMNS = [
  "recovery_mode_active",
  "recovery_start_date",
  "recovery_end_date",
  "recovery_reason",
  "pre_event_active",
  "pre_event_date",
  "pre_event_tier",
] as const;

function readModes(line: string): Pick<Profile, (typeof COLUMNS)[number]> {
  const [, isRecovering, start, end, reason, isFuelling, eventDate, tier] = line.split(" ");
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

/** The oldest first. */
function linesOf(pastModes: string | null): string[] {
  return pastModes ? pastModes.split("\n") : [];
}

/** The first day on which the modes of the line no longer held. */
function untilOf(line: string): string {
  return line.slice(0, "YYYY-MM-DD".length);
}
