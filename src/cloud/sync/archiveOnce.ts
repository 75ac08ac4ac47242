import { getLogBackupAt, useAutoBackupStore } from "@/backup/useAutoBackupStore";
import { ARCHIVE_KEEP_DAYS, type ArchiveRunResult, runArchive } from "@/db/tables/entriesArchive";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { DAY_MS, localDateOf } from "@/values/dates";
import { useArchiveStore } from "./useArchiveStore";
import { useSyncStore } from "./useSyncStore";

interface ArchiveOnceOptions {
  /** Left out, the time of the last complete sync. */
  lastSyncAt?: string | null;
  /** Leaves the log alone while the last sync lies too far back. */
  requireFreshSync?: boolean;
  /** For a log that has just been stored elsewhere: runs again on the same day, too. */
  force?: boolean;
  /** Left out, the one of the last sync. */
  clockOffsetMs?: number;
}

/**
 * Folds food that is older than two weeks into the totals of its days, if it also exists elsewhere.
 * Belongs inside `withMaintenanceBusy`. Null when it did not get that far; never rejects.
 */
export async function archiveOnce(
  db: Database,
  options: ArchiveOnceOptions = {},
): Promise<ArchiveRunResult | null> {
  try {
    return await archive(db, options);
  } catch (error) {
    logFailure("Archiving old food")(error);
    return null;
  }
}

async function archive(
  db: Database,
  { lastSyncAt, requireFreshSync, force, clockOffsetMs }: ArchiveOnceOptions,
): Promise<ArchiveRunResult | null> {
  await Promise.all([useArchiveStore.restored, useSyncStore.restored, useAutoBackupStore.restored]);
  const { lastArchivedDate, recordArchived } = useArchiveStore.getState();
  const synced = useSyncStore.getState();
  const lastSync = lastSyncAt ?? synced.lastSyncedAt;
  if (requireFreshSync && isSyncStale(lastSync)) return null;

  // What was logged later is stored nowhere else.
  const storedAt = lastSync ?? getLogBackupAt();
  const result = await runArchive(db, {
    // An earlier run doesn't excuse a log that is stored nowhere now.
    lastArchivedDate: force || storedAt === null ? null : lastArchivedDate,
    hasSafetyNet: force || storedAt !== null,
    clockOffsetMs: clockOffsetMs ?? synced.clockOffsetMs,
    lastSyncAt: lastSync,
    seenOn: force ? null : localDateOf(storedAt),
  });
  if (result.status === "ran") recordArchived(result.archivedDay);
  return result;
}

/** Whether the last sync lies so far back that the log may have been archived elsewhere since. */
function isSyncStale(time: string | null): boolean {
  return time !== null && Date.now() - Date.parse(time) > ARCHIVE_KEEP_DAYS * DAY_MS;
}
