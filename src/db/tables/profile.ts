import { insertProfileRow } from "@/db/rows/insertRows";
import { withDecryptedKeys } from "@/db/rows/storedKeys";
import type { Database, RunResult } from "@/platform/database/database.types";
import { defaultProfile } from "@/records/defaultProfile";
import { type Profile, withProfileBooleans } from "@/records/profile";
import type { ApiKeyColumn, ApiKeys } from "@/records/profileKeys";
import type { ProfileTableRow } from "@/records/rows.types";

/** Its keys are plain; one that cannot be decrypted reads as null. */
export async function getProfile(db: Database): Promise<Profile | null> {
  const row = await db.first<ProfileTableRow>(
    "SELECT * FROM profile WHERE id = 1 AND deleted_at IS NULL",
  );
  if (!row) return null;
  return withProfileBooleans(await withDecryptedKeys(row));
}

/** Whether somebody has saved the profile since this one was read. */
export async function isProfileOutdated(
  db: Database,
  { updated_at }: Pick<Profile, "updated_at">,
): Promise<boolean> {
  const newer = await db.first(
    "SELECT 1 FROM profile WHERE id = 1 AND deleted_at IS NULL AND updated_at > ?",
    [updated_at ?? ""],
  );
  return newer !== null;
}

/**
 * Give a key only to change it: one that was read as null may still be stored, and readable again
 * later. A key that is left out stays as it is.
 */
type ProfileToSave = Omit<Profile, ApiKeyColumn | "updated_at" | "synced_at"> &
  ApiKeys & { updated_at: string };

const SAVED_COLUMNS = (Object.keys(defaultProfile) as (keyof typeof defaultProfile)[]).filter(
  (column) => column !== "updated_at",
);

/** Replaces the whole profile, except for its owner. */
export function upsertProfile(db: Database, profile: ProfileToSave): Promise<RunResult> {
  const row: Partial<Profile> = { ...profile, synced_at: null };
  const set = SAVED_COLUMNS.filter((column) => row[column] !== undefined)
    .map((column) => `${column} = excluded.${column}`)
    .join(", ");
  return insertProfileRow(db, row, { onConflict: { set: `${set}, fat_override = NULL` } });
}

export function markProfileSynced(db: Database, time: string): Promise<RunResult> {
  return db.run("UPDATE profile SET synced_at = ? WHERE id = 1", [time]);
}
