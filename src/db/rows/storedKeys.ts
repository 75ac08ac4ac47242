import type { Database } from "@/platform/database/database.types";
import { decryptKey, encryptKey, isEncryptedKey } from "@/platform/storage/keyCipher";
import { API_KEY_COLUMNS, type ApiKeys } from "@/records/profileKeys";
import type { ProfileTableRow } from "@/records/rows.types";
import { nowIso } from "@/values/dates";
import { newId } from "@/values/newId";

/** The profile as it is stored. A key that is missing or empty stays so. */
export async function withEncryptedKeys<Row extends ApiKeys>(profile: Row): Promise<Row> {
  const encrypted: ApiKeys = {};
  for (const column of API_KEY_COLUMNS) {
    const key = profile[column];
    if (key) encrypted[column] = await encryptKey(key);
  }
  return { ...profile, ...encrypted };
}

/** A key that cannot be decrypted reads as null. */
export async function withDecryptedKeys(row: ProfileTableRow): Promise<ProfileTableRow> {
  const profile = { ...row };
  for (const column of API_KEY_COLUMNS) profile[column] = await decryptKey(row[column]);
  return profile;
}

const KEY_COLUMNS = [
  ...API_KEY_COLUMNS.map((column) => ({ table: "profile", column })),
  { table: "ai_providers", column: "api_key" },
];

/** Older versions stored the user's keys in plain text. Rejects without a device key. */
export async function encryptPlainKeys(db: Database): Promise<void> {
  for (const { table, column } of KEY_COLUMNS) {
    const rows = await db.all<{ id: string | number; key: string }>(
      `SELECT id, ${column} AS key FROM ${table} WHERE ${column} <> ''`,
    );
    for (const { id, key } of rows) {
      if (isEncryptedKey(key)) continue;
      await db.run(`UPDATE ${table} SET ${column} = ? WHERE id = ?`, [await encryptKey(key), id]);
    }
  }
}

/**
 * The Gemini key once had its place in the profile. It moves, encrypted as it is, once: a provider
 * that the user deletes afterwards stays deleted.
 */
export async function moveGeminiKey(db: Database): Promise<void> {
  const profile = await db.first<{ key: string }>(
    `SELECT gemini_api_key AS key FROM profile WHERE id = 1 AND gemini_api_key IS NOT NULL
       AND NOT EXISTS (SELECT 1 FROM ai_providers WHERE type = 'gemini')`,
  );
  if (!profile || !isEncryptedKey(profile.key) || !(await decryptKey(profile.key))) return;
  await db.transaction(async (tx) => {
    await tx.run(
      `INSERT INTO ai_providers (id, type, label, api_key, is_default, created_at)
       VALUES (?, 'gemini', 'Gemini', ?, NOT EXISTS (SELECT 1 FROM ai_providers WHERE is_default = 1), ?)`,
      [newId(), profile.key, nowIso()],
    );
    await tx.run("UPDATE profile SET gemini_api_key = NULL WHERE id = 1");
  });
}
