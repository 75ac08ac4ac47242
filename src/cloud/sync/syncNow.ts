import { AUTH_SESSION_KEY, reloadRefusedSession } from "@/cloud/account/session";
import { usePushTargetStore } from "@/cloud/account/usePushTargetStore";
import { touchCategoriesForFullSync } from "@/db/sync/syncedRows";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { reloadProfile } from "@/diet/profile/reloadProfile";
import { getAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { queryClient } from "@/platform/network/queryClient";
import type { DataCategory } from "@/records/dataCategories";
import { runSync, type SyncRunResult } from "./runSync";
import { SyncError, toSyncError } from "./SyncError";
import { useSyncStore } from "./useSyncStore";
import { withMaintenanceBusy } from "./withMaintenanceBusy";

/**
 * Brings the phone and the account's cloud in step, and everything on screen. With categories, even
 * an empty list, all that the phone has is sent, and these parts replace what the cloud has.
 *
 * Rejects when anything has not arrived: with a `SyncError`, or because nobody is signed in.
 */
export function syncNow(db: Database, categories?: readonly DataCategory[]): Promise<void> {
  return withMaintenanceBusy(async () => {
    const accountId = getAccountId();
    if (!accountId) throw new Error("Not logged in");
    await Promise.all(
      [useSyncStore, useSimulationBasketStore, usePushTargetStore].map(({ restored }) => restored),
    );
    useSyncStore.getState().startAccount(accountId);
    if (categories) await touchCategoriesForFullSync(db, categories);

    const result = await runSync(db, { accountId, isFull: categories !== undefined }).catch(
      (error) => {
        reloadRefusedSession(db, error);
        throw toSyncError(error);
      },
    );
    record(accountId, result);
    await reload(db);
    if (result.isRefused) throw new SyncError("The server did not take or give all records");
  });
}

function record(accountId: string, { syncedAt, clockOffsetMs, sentUntil }: SyncRunResult) {
  const progress = useSyncStore.getState();
  // Another account may have been signed in meanwhile.
  if (!syncedAt || progress.accountId !== accountId) return;
  progress.recordSync(syncedAt, clockOffsetMs, sentUntil);
}

/** What doesn't follow the database by itself. */
async function reload(db: Database): Promise<void> {
  void queryClient.invalidateQueries({
    predicate: ({ queryKey }) => queryKey[0] !== AUTH_SESSION_KEY[0],
  });
  await reloadProfile(db);
}
