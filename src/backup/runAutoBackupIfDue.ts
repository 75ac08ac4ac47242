import { i18n } from "@/i18n/i18n";
import { pushSystemNotice } from "@/notifications/center/pushSystemNotice";
import {
  isSystemNoticeEnabled,
  useSystemNoticeStore,
} from "@/notifications/center/useSystemNoticeStore";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { isRecent } from "@/values/dates";
import { Turns } from "@/values/Turns";
import { writeAutoBackup } from "./autoBackupFiles";
import { buildBackupPayload } from "./buildBackupPayload";
import { AUTO_BACKUP_INTERVAL_MS, useAutoBackupStore } from "./useAutoBackupStore";

/** Who comes back to the app while a backup is being written must not start another one. */
const turns = new Turns();

/** Writes an automatic backup when the user wants them and the last one is old enough. Never fails. */
export async function runAutoBackupIfDue(db: Database): Promise<void> {
  await Promise.all([useAutoBackupStore.restored, useSystemNoticeStore.restored]);
  // Whatever fails, the next check tries again.
  await turns
    .take(() => (isDue() ? runAutoBackup(db) : undefined))
    .catch(logFailure("Automatic backup"));
}

function isDue(): boolean {
  const { enabled, interval, lastBackupAt } = useAutoBackupStore.getState();
  return enabled && !isRecent(Date.parse(lastBackupAt ?? ""), AUTO_BACKUP_INTERVAL_MS[interval]);
}

async function runAutoBackup(db: Database): Promise<void> {
  const { categories, setLastBackupAt } = useAutoBackupStore.getState();
  const backup = await buildBackupPayload(db, categories);
  await writeAutoBackup(backup);
  setLastBackupAt(backup.exportedAt, categories);
  if (isSystemNoticeEnabled("backup")) {
    pushSystemNotice(i18n.t("notificationCenter.backupDone"), "", { pathname: "/settings" });
  }
}
