import { usePushTargetStore } from "@/cloud/account/usePushTargetStore";
import { purgeExpiredTombstones } from "@/db/allData/syncedRows";
import type { Database } from "@/platform/database/database.types";
import { nowIso } from "@/values/dates";
import { isObject, parseObject } from "@/values/parseObject";
import { applyPull } from "./applyPull";
import { archiveOnce, isSyncStale } from "./archiveOnce";
import { buildPushPayload, EMPTY_PUSH } from "./buildPushPayload";
import { callSync } from "./callSync";
import { measureClockOffset } from "./clockOffset";
import { SyncError, toSyncError } from "./SyncError";
import { syncCommunity } from "./syncCommunity";
import type { SyncRequest, SyncResponse } from "./syncProtocol.types";
import { useSyncStore } from "./useSyncStore";

interface SyncRunOptions {
  accountId: string;
  /** Whether to send and fetch everything, as if for the first time. */
  isFull: boolean;
}

interface SyncRunResult {
  /** The server's time; null when something is missing, so that the next run fetches it again. */
  syncedAt: string | null;
  clockOffsetMs: number;
  /** On the device's clock: when the rows that were sent were read. */
  sentUntil: string;
  /** Whether the server refused rows, or could not read some. */
  isRefused: boolean;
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
  const { lastSyncedAt, sentUntil: lastSentUntil, clockOffsetMs } = useSyncStore.getState();
  const isNew = lastSyncedAt === null;
  const since = isFull ? null : lastSyncedAt;
  if (since && !isSyncStale(since)) await archiveOnce(db, { clockOffsetMs, lastSyncAt: since });

  // Rows that were sent with a wrong time would win over later changes for as long as it was wrong.
  const knownOffsetMs = isNew ? await askForClock(clockOffsetMs) : clockOffsetMs;
  const sentUntil = nowIso();
  const push = await buildPushPayload(db, {
    accountId,
    since,
    clockOffsetMs: knownOffsetMs,
    sentUntil: lastSentUntil,
    isNew,
  });
  const { reply, offsetMs } = await exchange({ since, push }, knownOffsetMs);
  if (useSyncStore.getState().accountId !== accountId) {
    throw new SyncError("Another account was signed in");
  }

  await applyPull(db, reply.pull, { accountId, clockOffsetMs: offsetMs, isNew });
  const hasCommunityFailed = await syncCommunity(db, since);
  await purgeExpiredTombstones(db);

  const isRefused = hasKeys(reply.pushErrors) || hasKeys(reply.pullErrors);
  const isArchiveCounted =
    isObject(reply.pushed) && typeof reply.pushed.entries_archive === "number";
  const isComplete = !isRefused && isArchiveCounted && !hasCommunityFailed;
  const syncedAt = isComplete ? readTime(reply.serverTime) : null;
  if (syncedAt) {
    await archiveOnce(db, { force: true, clockOffsetMs: offsetMs, lastSyncAt: syncedAt });
  }
  return { syncedAt, clockOffsetMs: offsetMs, sentUntil, isRefused };
}

/** Sends and fetches nothing but the time. */
async function askForClock(oldOffsetMs: number): Promise<number> {
  const { offsetMs } = await exchange({ since: nowIso(), push: EMPTY_PUSH }, oldOffsetMs);
  return offsetMs;
}

async function exchange(
  request: Omit<SyncRequest, "sourceTargetId">,
  oldOffsetMs: number,
): Promise<{ reply: SyncResponse; offsetMs: number }> {
  const { targetId: sourceTargetId } = usePushTargetStore.getState();
  const sentMs = Date.now();
  const body = await callSync({ ...request, sourceTargetId }, "Sync failed: server error");
  const receivedMs = Date.now();
  const reply = readReply(body);
  const serverMs = Date.parse(readTime(reply.serverTime) ?? "");
  return { reply, offsetMs: measureClockOffset({ serverMs, sentMs, receivedMs }, oldOffsetMs) };
}

function readReply(body: string): SyncResponse {
  const reply = parseObject(body);
  if (!reply) throw new SyncError("Invalid server response");
  return reply as unknown as SyncResponse;
}

function readTime(value: unknown): string | null {
  return typeof value === "string" && !Number.isNaN(Date.parse(value)) ? value : null;
}

function hasKeys(errors: unknown): boolean {
  return isObject(errors) && Object.keys(errors).length > 0;
}
