import { useEffect } from "react";
import { appState } from "@/platform/appState";
import type { Database } from "@/platform/database/database.types";
import { whenIdle } from "@/platform/whenIdle";
import { archiveOnce } from "./archiveOnce";
import { isMaintenanceBusy, withMaintenanceBusy } from "./withMaintenanceBusy";

/** Folds old food in idle moments: once the app is ready, and after each return to it. */
export function useArchiveTrigger(db: Database, isReady: boolean): void {
  useEffect(() => {
    if (!isReady) return;
    const plan = () => whenIdle(() => void runArchiveIfIdle(db));
    let cancel = plan();
    const stopListening = appState.onActivate(() => {
      cancel();
      cancel = plan();
    });
    return () => {
      stopListening();
      cancel();
    };
  }, [db, isReady]);
}

/** Not beside a sync or a restore; those wait for it. */
async function runArchiveIfIdle(db: Database): Promise<void> {
  if (isMaintenanceBusy()) return;
  await withMaintenanceBusy(() => archiveOnce(db, { requireFreshSync: true }));
}
