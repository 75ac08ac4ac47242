import { followReason } from "@/db/tables/deficitPhases";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import { resolveModeReason } from "./windowModes";

/** Pauses the cut on a day that asks for it, and resumes it on the first day that does not. */
export function reconcileModes(db: Database, profile: Profile, date: string): Promise<void> {
  return followReason(db, resolveModeReason(profile, date), profile.deficit_kcal ?? 0, date);
}
