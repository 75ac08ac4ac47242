import { followReason } from "@/db/tables/deficitPhases";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import type { DeficitPhaseRow } from "@/records/rows.types";
import { daysBetweenISO } from "@/values/dates";
import { RECOVERY_DAYS_MAX } from "./recoveryMode";
import { resolveModeReason } from "./windowModes";

/** Pauses the cut on a day that asks for it, and resumes it on the first day that does not. */
export function reconcileModes(db: Database, profile: Profile, date: string): Promise<void> {
  const kcal = profile.deficit_kcal ?? 0;
  return followReason(db, resolveModeReason(profile, date), kcal, date, (pause) =>
    mayEnd(pause, profile, date),
  );
}

/**
 * Profiles stay on their phones, so a pause that this one has not asked for is another phone's to end. That
 * phone may be gone: after the days of the longest recovery, the cut goes on all the same.
 */
function mayEnd(pause: DeficitPhaseRow, profile: Profile, date: string): boolean {
  // Once its days are over, the user is asked whether it shall end.
  if (pause.reason === "recovery" && profile.recovery_mode_active) return false;
  return hasAskedFor(profile, pause) || daysBetweenISO(pause.start_date, date) > RECOVERY_DAYS_MAX;
}

/** A mode that is over keeps its days in the profile. */
function hasAskedFor(profile: Profile, { reason, start_date }: DeficitPhaseRow): boolean {
  const { pre_event_date, recovery_start_date, recovery_end_date } = profile;
  if (reason === "pre_event") return pre_event_date !== null && pre_event_date >= start_date;
  return recovery_start_date !== null && (recovery_end_date ?? start_date) >= start_date;
}
