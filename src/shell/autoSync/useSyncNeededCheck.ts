import { useEffect, useRef } from "react";
import { reloadRefusedSession } from "@/cloud/account/session";
import { useSync } from "@/cloud/sync/useSync";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { i18n } from "@/i18n/i18n";
import { useAccountId } from "@/platform/accountId";
import { appState } from "@/platform/appState";
import { logFailure } from "@/platform/logFailure";
import { showToast } from "@/ui/overlays/ToastHost";
import { useStableCallback } from "@/ui/useStableCallback";
import { isSyncNeeded } from "./isSyncNeeded";
import { isSyncWanted } from "./isSyncWanted";

/**
 * Keeps a phone in step whose user never thinks of syncing: looks for changes once the app is ready,
 * and then syncs or asks. Gives the function for each return to the app, which never rejects.
 */
export function useSyncNeededCheck(isReady: boolean): () => Promise<void> {
  const db = useDatabase();
  const accountId = useAccountId();
  const { sync, isSyncing } = useSync();
  const isSyncingNow = useStableCallback(() => isSyncing);
  const isChecking = useRef(false);

  const check = useStableCallback(async () => {
    if (!accountId || !isReady || isChecking.current || isSyncing || !appState.isActive()) return;
    isChecking.current = true;
    try {
      if ((await isSyncNeeded()) && !isSyncingNow() && (await isSyncWanted())) {
        const count = await sync();
        if (count) showToast(i18n.t("foodLibrary.duplicates.alertMessage", { count }));
      }
    } catch (error) {
      // Nobody has asked for it, and the next look tries again.
      logFailure("Looking for changes in the cloud")(error);
      reloadRefusedSession(db, error);
    } finally {
      isChecking.current = false;
    }
  });

  useEffect(() => {
    if (accountId && isReady) void check();
  }, [accountId, isReady, check]);
  return check;
}
