import { useIsMutating, useMutation } from "@tanstack/react-query";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { logFailure } from "@/platform/logFailure";
import { queryClient } from "@/platform/network/queryClient";
import type { DataCategory } from "@/records/dataCategories";
import { checkDuplicatesAfterSync } from "./checkDuplicatesAfterSync";
import { syncNow } from "./syncNow";

const SYNC_KEY = ["sync"];

export interface Sync {
  /**
   * Without categories only what has changed since the last sync is sent. Gives how many barcodes the
   * user is to hear of, for `syncSuccessMessage`.
   */
  sync: (categories?: readonly DataCategory[]) => Promise<number | null>;
  /** Whether a sync runs that any screen has started. */
  isSyncing: boolean;
  /** How the last sync that this screen started has failed. */
  error: Error | null;
  isError: boolean;
  reset: () => void;
}

export function useSync(): Sync {
  const db = useDatabase();
  const isSyncing = useIsMutating({ mutationKey: SYNC_KEY }, queryClient) > 0;
  const { mutateAsync, error, isError, reset } = useMutation(
    {
      mutationKey: SYNC_KEY,
      mutationFn: async (categories: readonly DataCategory[] | undefined) => {
        await syncNow(db, categories);
        return checkDuplicatesAfterSync(db).catch((failure) => {
          logFailure("Looking for duplicate barcodes")(failure);
          return null;
        });
      },
    },
    queryClient,
  );
  return { sync: mutateAsync, isSyncing, error, isError, reset };
}
