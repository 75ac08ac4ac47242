import { purgeExpiredTombstones } from "@/db/allData/syncedRows";
import type { Database } from "@/platform/database/database.types";
import { nowIso } from "@/values/dates";
import { archiveOnce, isSyncStale } from "./archiveOnce";
import { buildPushPayload } from "./buildPushPayload";
import { type ExchangeResult, exchangeRows } from "./exchangeRows";
import { followClock } from "./followClock";
import { toSyncError } from "./SyncError";
import { syncCommunity } from "./syncCommunity";
import { useSyncStore } from "./useSyncStore";

interface SyncRunOptions {
  accountId: string;
  /** Whether to send and fetch everything, as if for the first time. */
  isFull: boolean;
}

interface SyncRunResult extends ExchangeResult {
  clockOffsetMs: number;
  /** On the device's clock: when the rows that were sent were read. */
  sentUntil: string;
}

/**
 * Sends what has changed here and takes over what has changed elsewhere. Rejects with a `SyncError`;
 * then the next run starts from where this one did.
 */
export async function runSync(db: Database, options: SyncRunOptions): Promise<SyncRunResult> {
  try {
    return await run(db, options);
  } catch (error) {
    throw toSyncError(error);
  }
}

async function run(db: Database, { accountId, isFull }: SyncRunOptions): Promise<SyncRunResult> {
  const last = useSyncStore.getState();
  const isNew = last.lastSyncedAt === null;
  const since = isFull ? null : last.lastSyncedAt;
  if (since && !isSyncStale(since)) {
    await archiveOnce(db, { clockOffsetMs: last.clockOffsetMs, lastSyncAt: since });
  }

  const clockOffsetMs = await followClock(db);
  const { sentUntil: lastSentUntil } = useSyncStore.getState();
  const sentUntil = nowIso();
  const push = await buildPushPayload(db, {
    accountId,
    since,
    clockOffsetMs,
    sentUntil: lastSentUntil,
    isNew,
  });
  const exchanged = await exchangeRows(db, push, since, { accountId, clockOffsetMs, isNew });

  const hasCommunityFailed = await syncCommunity(db, since);
  await purgeExpiredTombstones(db);
  const syncedAt = hasCommunityFailed ? null : exchanged.syncedAt;
  if (syncedAt) await archiveOnce(db, { force: true, clockOffsetMs, lastSyncAt: syncedAt });
  return { ...exchanged, syncedAt, clockOffsetMs, sentUntil };
}
