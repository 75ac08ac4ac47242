import { usePushTargetStore } from "@/cloud/account/usePushTargetStore";
import { shiftChangeTimes } from "@/db/allData/changedRows";
import { purgeExpiredTombstones } from "@/db/allData/syncedRows";
import type { Database } from "@/platform/database/database.types";
import { nowIso } from "@/values/dates";
import { isObject, parseObject } from "@/values/parseObject";
import { applyPull, type PullOptions } from "./applyPull";
import { archiveOnce, isSyncStale } from "./archiveOnce";
import { buildPushPayload, EMPTY_PUSH, splitPush } from "./buildPushPayload";
import { callSync } from "./callSync";
import { applyOffset, isClockUntouched, measureClockOffset } from "./clockOffset";
import { SyncError, toSyncError } from "./SyncError";
import { syncCommunity } from "./syncCommunity";
import type { PushSection, SyncRequest, SyncResponse } from "./syncProtocol.types";
import { type SyncProgress, useSyncStore } from "./useSyncStore";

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
  const last = useSyncStore.getState();
  const isNew = last.lastSyncedAt === null;
  const since = isFull ? null : last.lastSyncedAt;
  if (since && !isSyncStale(since)) {
    await archiveOnce(db, { clockOffsetMs: last.clockOffsetMs, lastSyncAt: since });
  }

  const clockOffsetMs = isClockUntouched(last.clockStartMs)
    ? last.clockOffsetMs
    : await followClock(db, last);
  const sentUntil = nowIso();
  const push = await buildPushPayload(db, {
    accountId,
    since,
    clockOffsetMs,
    sentUntil: last.sentUntil,
    isNew,
  });
  const exchanged = await exchangeRows(db, push, since, { accountId, clockOffsetMs, isNew });

  const hasCommunityFailed = await syncCommunity(db, since);
  await purgeExpiredTombstones(db);
  const syncedAt = hasCommunityFailed ? null : exchanged.syncedAt;
  if (syncedAt) {
    const { clockOffsetMs } = exchanged;
    await archiveOnce(db, { force: true, clockOffsetMs, lastSyncAt: syncedAt });
  }
  return { ...exchanged, syncedAt, sentUntil };
}

/**
 * Asks for nothing but the time. If the clock was set since the last sync, what was changed before that
 * takes the time that the clock would give it now, as far as the two can be told apart: with a wrong time
 * a row loses against older ones, or wins over later ones.
 */
async function followClock(
  db: Database,
  { clockOffsetMs: oldOffsetMs, lastSyncedAt, sentUntil }: SyncProgress,
): Promise<number> {
  const { clockOffsetMs } = await exchange({ since: nowIso(), push: EMPTY_PUSH }, oldOffsetMs);
  const setByMs = oldOffsetMs - clockOffsetMs;
  if (lastSyncedAt && setByMs < 0) {
    await shiftChangeTimes(db, applyOffset(nowIso(), 1), AFTER_ALL_TIMES, setByMs);
  }
  if (lastSyncedAt && setByMs > 0) {
    const lastSync = applyOffset(lastSyncedAt, -clockOffsetMs);
    await shiftChangeTimes(db, sentUntil ?? lastSync, lastSync, setByMs);
  }
  return clockOffsetMs;
}

const AFTER_ALL_TIMES = "~";

/**
 * Years of food take several calls. Each goes on from the time of the one before it, or it would get
 * back what that one has sent.
 */
async function exchangeRows(
  db: Database,
  push: PushSection,
  since: string | null,
  { accountId, clockOffsetMs, isNew }: PullOptions,
): Promise<Omit<SyncRunResult, "sentUntil">> {
  const result = { syncedAt: since, clockOffsetMs, isRefused: false };
  let isComplete = true;
  for (const part of splitPush(push)) {
    const request = { since: result.syncedAt, push: part };
    const { reply, ...clock } = await exchange(request, result.clockOffsetMs);
    if (useSyncStore.getState().accountId !== accountId) {
      throw new SyncError("Another account was signed in");
    }
    await applyPull(db, reply.pull, { accountId, isNew, ...clock });

    const serverTime = readTime(reply.serverTime);
    const isRefused = hasKeys(reply.pushErrors) || hasKeys(reply.pullErrors);
    const isArchiveCounted =
      isObject(reply.pushed) && typeof reply.pushed.entries_archive === "number";
    isComplete &&= !isRefused && isArchiveCounted && serverTime !== null;
    result.isRefused ||= isRefused;
    result.clockOffsetMs = clock.clockOffsetMs;
    result.syncedAt = serverTime ?? result.syncedAt;
  }
  return { ...result, syncedAt: isComplete ? result.syncedAt : null };
}

async function exchange(
  request: Omit<SyncRequest, "sourceTargetId">,
  oldOffsetMs: number,
): Promise<{ reply: SyncResponse; clockOffsetMs: number }> {
  const { targetId: sourceTargetId } = usePushTargetStore.getState();
  const sentMs = Date.now();
  const body = await callSync({ ...request, sourceTargetId }, "Sync failed: server error");
  const receivedMs = Date.now();
  const reply = readReply(body);
  const serverMs = Date.parse(readTime(reply.serverTime) ?? "");
  const clockOffsetMs = measureClockOffset({ serverMs, sentMs, receivedMs }, oldOffsetMs);
  return { reply, clockOffsetMs };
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
