import { insertProfileRow } from "@/db/rows/insertRows";
import type { InsertOptions } from "@/db/rows/rowWriters";
import type { Database } from "@/platform/database/database.types";
import type { ProfileTableRow } from "@/records/rows.types";

/**
 * For a profile from a backup or another phone. The keys of this phone stay, encrypted as they are: those
 * in a file that somebody else has made would connect it to that person's accounts.
 */
export async function replaceProfile(
  tx: Database,
  profile: Parameters<typeof insertProfileRow>[1] | null | undefined,
  options?: InsertOptions,
): Promise<void> {
  const stored = await tx.first<Connections>(
    "SELECT intervals_icu_api_key, intervals_icu_athlete_id, gemini_api_key FROM profile",
  );
  await tx.exec("DELETE FROM profile");
  if (!profile) return;
  const noKeys = { intervals_icu_api_key: null, gemini_api_key: null };
  await insertProfileRow(tx, { ...profile, ...noKeys }, options);
  if (stored?.intervals_icu_api_key) {
    // The key opens the account of this athlete only.
    await tx.run("UPDATE profile SET intervals_icu_api_key = ?, intervals_icu_athlete_id = ?", [
      stored.intervals_icu_api_key,
      stored.intervals_icu_athlete_id,
    ]);
  }
  if (stored?.gemini_api_key) {
    await tx.run("UPDATE profile SET gemini_api_key = ?", [stored.gemini_api_key]);
  }
}

type Connections = Pick<
  ProfileTableRow,
  "intervals_icu_api_key" | "intervals_icu_athlete_id" | "gemini_api_key"
>;
