import type { Database } from "@/platform/database/database.types";
import { isObject } from "@/values/parseObject";
import { applyPull, type PullOptions } from "./applyPull";
import { splitPush } from "./buildPushPayload";
import { exchange } from "./exchange";
import { SyncError } from "./SyncError";
import type { PushSection } from "./syncProtocol.types";
import { useSyncStore } from "./useSyncStore";

export interface ExchangeResult {
  /** The server's time; null when something is missing, so that the next run fetches it again. */
  syncedAt: string | null;
  /** Whether the server refused rows, or could not read some. */
  isRefused: boolean;
}

/**
 * Years of food take several calls. Each goes on from the time of the one before it, or it would get
 * back what that one has sent.
 */
export async function exchangeRows(
  db: Database,
  push: PushSection,
  since: string | null,
  options: PullOptions,
): Promise<ExchangeResult> {
  const result = { syncedAt: since, isRefused: false };
  let isComplete = true;
  for (const part of splitPush(push)) {
    const { reply, serverTime } = await exchange({ since: result.syncedAt, push: part });
    if (useSyncStore.getState().accountId !== options.accountId) {
      throw new SyncError("Another account was signed in");
    }
    await applyPull(db, reply.pull, options);

    const isRefused = hasKeys(reply.pushErrors) || hasKeys(reply.pullErrors);
    const isArchiveCounted =
      isObject(reply.pushed) && typeof reply.pushed.entries_archive === "number";
    isComplete &&= !isRefused && isArchiveCounted && serverTime !== null;
    result.isRefused ||= isRefused;
    result.syncedAt = serverTime ?? result.syncedAt;
  }
  return { ...result, syncedAt: isComplete ? result.syncedAt : null };
}

function hasKeys(errors: unknown): boolean {
  return isObject(errors) && Object.keys(errors).length > 0;
}
