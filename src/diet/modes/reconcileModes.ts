import { followReason } from "@/db/tables/deficitPhases";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import type { DeficitPhaseRow } from "@/records/rows.types";
import { resolveModeReason } from "./windowModes";

/**
 * Pauses the cut on a day that asks for it, and resumes it on the first day that does not. Profiles stay on
 * their phones, so a pause is only over here when this one has asked for it.
 */
export function reconcileModes(db: Database, profile: Profile, date: string): Promise<void> {
  const kcal = profile.deficit_kcal ?? 0;
  return followReason(db, resolveModeReason(profile, date), kcal, date, (pause) =>
    hasAskedFor(profile, pause),
  );
}

/** A mode that is over keeps its days in the profile. */
function hasAskedFor(profile: Profile, { reason, start_date }: DeficitPhaseRow): boolean {
  const { pre_event_date, recovery_start_date, recovery_end_date } = profile;
  if (reason === "pre_event") return pre_event_date !== null && pre_event_date >= start_date;
  return recovery_start_date !== null && (recovery_end_date ?? start_date) >= start_date;
}
