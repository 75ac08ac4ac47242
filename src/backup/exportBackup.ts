import type { Database } from "@/platform/database/database.types";
import { files } from "@/platform/files/files";
import { share } from "@/platform/share";
import type { DataCategory } from "@/records/dataCategories";
import { buildBackupPayload } from "./buildBackupPayload";

/** Hands a backup of the chosen parts to an app that the user chooses for it. */
export async function exportBackup(
  db: Database,
  categories: readonly DataCategory[],
): Promise<void> {
  const backup = await buildBackupPayload(db, categories);
  const name = `fenmora-backup-${backup.exportedAt.slice(0, 10)}.json`;
  await files.writeText("cache", name, JSON.stringify(backup, null, 2));
  await share.file(files.uri("cache", name), "application/json");
}
