import { useAutoSyncStore } from "@/cloud/sync/useAutoSyncStore";
import { useSyncStore } from "@/cloud/sync/useSyncStore";
import { i18n } from "@/i18n/i18n";
import { confirm, useConfirmStore } from "@/ui/overlays/confirm";

const SYNC_SNOOZE_MS = 6 * 3_600_000;

/** Asks the user, unless the app may sync by itself. "Later" holds for six hours, or until any sync. */
export async function isSyncWanted(): Promise<boolean> {
  const { enabled, snooze, setSnooze } = useAutoSyncStore.getState();
  if (enabled) return true;
  const now = Date.now();
  const { lastSyncedAt } = useSyncStore.getState();
  const isSnoozed = snooze?.lastSyncedAt === lastSyncedAt && now < snooze.until;
  if (isSnoozed || useConfirmStore.getState().current) return false;

  const isConfirmed = await confirm({
    title: i18n.t("syncNeeded.title"),
    message: i18n.t("syncNeeded.message"),
    confirmLabel: i18n.t("syncNeeded.syncNow"),
    cancelLabel: i18n.t("syncNeeded.later"),
    destructive: false,
  });
  if (!isConfirmed) setSnooze({ until: now + SYNC_SNOOZE_MS, lastSyncedAt });
  return isConfirmed;
}
