import { insertProfileRow } from "@/db/rows/insertRows";
import type { InsertOptions } from "@/db/rows/rowWriters";
import type { Database } from "@/platform/database/database.types";
import { API_KEY_COLUMNS, type ApiKeyColumn, NO_KEYS } from "@/records/profileKeys";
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
    `SELECT ${API_KEY_COLUMNS.join(", ")}, intervals_icu_athlete_id FROM profile`,
  );
  await tx.exec("DELETE FROM profile");
  if (!profile) return;
  await insertProfileRow(tx, { ...profile, ...NO_KEYS }, options);
  for (const column of API_KEY_COLUMNS) {
    if (stored?.[column]) await tx.run(`UPDATE profile SET ${column} = ?`, [stored[column]]);
  }
  if (stored?.intervals_icu_api_key) {
    // The key opens the account of this athlete only.
    await tx.run("UPDATE profile SET intervals_icu_athlete_id = ?", [
      stored.intervals_icu_athlete_id,
    ]);
  }
}

type Connections = Pick<ProfileTableRow, ApiKeyColumn | "intervals_icu_athlete_id">;
