import { updateRow } from "@/db/rows/updateRow";
import type { Database, RunResult } from "@/platform/database/database.types";
import { decryptKey, encryptKey } from "@/platform/storage/keyCipher";
import type { AiProviderRow } from "@/records/rows.types";
import { nowIso } from "@/values/dates";

/** With its plain key, which is empty when it cannot be decrypted. */
export interface AiProvider extends Omit<AiProviderRow, "is_default"> {
  is_default: boolean;
}

/** The oldest first. */
export async function listAiProviders(db: Database): Promise<AiProvider[]> {
  const rows = await db.all<AiProviderRow>("SELECT * FROM ai_providers ORDER BY created_at, rowid");
  return Promise.all(
    rows.map(async (row) => ({
      ...row,
      api_key: (await decryptKey(row.api_key)) ?? "",
      is_default: row.is_default === 1,
    })),
  );
}

export function hasProviderOfType(
  providers: readonly Pick<AiProvider, "type">[],
  type: AiProvider["type"],
): boolean {
  return providers.some((provider) => provider.type === type);
}

/** The first provider becomes the default. */
export async function insertAiProvider(
  db: Database,
  provider: Omit<AiProvider, "is_default" | "created_at">,
): Promise<RunResult> {
  const { id, type, label, api_key, base_url } = provider;
  return db.run(
    `INSERT INTO ai_providers (id, type, label, api_key, base_url, created_at, is_default)
     VALUES (?, ?, ?, ?, ?, ?, NOT EXISTS (SELECT 1 FROM ai_providers))`,
    [id, type, label, await encryptKey(api_key), base_url, nowIso()],
  );
}

/** Without a key the stored one stays. */
export async function updateAiProvider(
  db: Database,
  id: string,
  {
    label,
    api_key,
    base_url,
  }: Pick<AiProvider, "label" | "base_url"> & Partial<Pick<AiProvider, "api_key">>,
): Promise<RunResult> {
  return updateRow(db, "ai_providers", id, {
    label,
    api_key: api_key === undefined ? undefined : await encryptKey(api_key),
    base_url,
  });
}

export async function setDefaultAiProvider(db: Database, id: string): Promise<void> {
  await db.run("UPDATE ai_providers SET is_default = (id = ?)", [id]);
}

/** The oldest of the others takes the place of a deleted default. */
export function deleteAiProvider(db: Database, id: string): Promise<void> {
  return db.transaction(async (tx) => {
    const provider = await tx.first<{ is_default: number }>(
      "SELECT is_default FROM ai_providers WHERE id = ?",
      [id],
    );
    await tx.run("DELETE FROM ai_providers WHERE id = ?", [id]);
    if (!provider?.is_default) return;
    await tx.run(
      `UPDATE ai_providers SET is_default = 1
       WHERE id = (SELECT id FROM ai_providers ORDER BY created_at, rowid LIMIT 1)`,
    );
  });
}
