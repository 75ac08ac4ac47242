import { purgeExpiredTombstones } from "@/db/sync/syncedRows";
import type { Database } from "@/platform/database/database.types";
import { nowIso } from "@/values/dates";
import { applyPull, type PullOptions } from "./applyPull";
import { archiveOnce } from "./archiveOnce";
import { buildPushPayload, splitPush } from "./buildPushPayload";
import { followClock } from "./followClock";
import { SyncError } from "./SyncError";
import { syncCommunity } from "./syncCommunity";
import { exchangeRows } from "./syncFunction";
import type { PushSection } from "./syncProtocol.types";
import { useSyncStore } from "./useSyncStore";

interface SyncRunOptions {
  accountId: string;
  /** Whether to send and fetch everything, as if for the first time. */
  isFull: boolean;
}

export interface SyncRunResult {
  /** The server's time; null when something is missing, so that the next run fetches it again. */
  syncedAt: string | null;
  /** Whether the server refused rows, or could not read some. */
  isRefused: boolean;
  clockOffsetMs: number;
  /** On the device's clock: when the rows that were sent were read. */
  sentUntil: string;
}

/**
 * The steps of a sync: sends what has changed here, takes over what has changed elsewhere, and tidies up.
 * After a failure the next run starts from where this one did.
 */
export async function runSync(
  db: Database,
  { accountId, isFull }: SyncRunOptions,
): Promise<SyncRunResult> {
  const { lastSyncedAt } = useSyncStore.getState();
  const isNew = lastSyncedAt === null;
  const since = isFull ? null : lastSyncedAt;
  if (since) await archiveOnce(db, { requireFreshSync: true });

  const clockOffsetMs = await followClock(db);
  const options = { accountId, clockOffsetMs, isNew };
  // Read only now: `followClock` may have moved it.
  const { sentUntil: lastSentUntil } = useSyncStore.getState();
  const sentUntil = nowIso();
  const push = await buildPushPayload(db, { ...options, since, sentUntil: lastSentUntil });
  const exchanged = await exchangeInParts(db, push, since, options);

  const hasCommunityFailed = await syncCommunity(db, since);
  await purgeExpiredTombstones(db);
  const syncedAt = hasCommunityFailed ? null : exchanged.syncedAt;
  if (syncedAt) await archiveOnce(db, { force: true, clockOffsetMs, lastSyncAt: syncedAt });
  return { ...exchanged, syncedAt, clockOffsetMs, sentUntil };
}

/**
 * Years of food take several calls. Each goes on from the time of the one before it, or it would get
 * back what that one has sent.
 */
async function exchangeInParts(
  db: Database,
  push: PushSection,
  since: string | null,
  options: PullOptions,
): Promise<Pick<SyncRunResult, "syncedAt" | "isRefused">> {
  let syncedAt = since;
  let isRefused = false;
  let isComplete = true;
  for (const part of splitPush(push)) {
    const exchange = await exchangeRows({ since: syncedAt, push: part });
    if (useSyncStore.getState().accountId !== options.accountId) {
      throw new SyncError("Another account was signed in");
    }
    await applyPull(db, exchange.pull, options);
    syncedAt = exchange.serverTime ?? syncedAt;
    isRefused ||= exchange.isRefused;
    isComplete &&= exchange.isComplete;
  }
  return { syncedAt: isComplete ? syncedAt : null, isRefused };
}
