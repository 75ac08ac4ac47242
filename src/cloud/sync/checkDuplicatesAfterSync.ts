import { countDuplicateBarcodeGroups } from "@/db/tables/foodLibrary";
import { i18n } from "@/i18n/i18n";
import { postLocalNotification } from "@/notifications/center/postLocalNotification";
import { hasNotificationPermission } from "@/notifications/ensureLocalNotificationsReady";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { useSyncStore } from "./useSyncStore";

/** Tells of barcodes that have come to have several foods, and gives their number; null for no news. */
export async function checkDuplicatesAfterSync(db: Database): Promise<number | null> {
  const count = await countDuplicateBarcodeGroups(db);
  const { lastDuplicateNoticeCount, recordDuplicateNotice } = useSyncStore.getState();
  if (count === lastDuplicateNoticeCount) return null;
  recordDuplicateNotice(count);
  if (count === 0) return null;
  await notify(count).catch(logFailure("Telling of duplicate barcodes"));
  return count;
}

async function notify(count: number): Promise<void> {
  if (!(await hasNotificationPermission())) return;
  await postLocalNotification(
    i18n.t("foodLibrary.duplicates.notifTitle"),
    i18n.t("foodLibrary.duplicates.alertMessage", { count }),
  );
}
