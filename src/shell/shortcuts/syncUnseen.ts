import { syncNow } from "@/cloud/sync/syncNow";
import { i18n } from "@/i18n/i18n";
import { postLocalNotification } from "@/notifications/center/postLocalNotification";
import { getAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";

/** A sync that nobody watches: only its failure is told, as a notification. */
export async function syncUnseen(db: Database): Promise<void> {
  if (!getAccountId()) return;
  try {
    await syncNow(db);
  } catch (error) {
    logFailure("A sync from the launcher")(error);
    await postLocalNotification(
      i18n.t("settings.syncErrorTitle"),
      i18n.t("settings.syncErrorMessage"),
    );
  }
}
