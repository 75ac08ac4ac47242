import { usePushTargetStore } from "@/cloud/account/usePushTargetStore";
import { hasFailed, runFunction, SYNC_FUNCTION_ID } from "@/cloud/appwrite";
import { withTimeout } from "@/platform/network/withTimeout";
import { isObject, parseObject } from "@/values/parseObject";
import { SyncError } from "./SyncError";
import type { SyncRequest, SyncResponse } from "./syncProtocol.types";

/** A function that has not answered by then counts as failed, and what it says later as unsaid. */
export const ANSWER_TIMEOUT_MS = 120_000;

interface Exchange {
  /** What has changed elsewhere; checked where it is applied. */
  pull: unknown;
  /** The server's time; null when the reply has none. */
  serverTime: string | null;
  /** Whether the server refused rows, or could not read some. */
  isRefused: boolean;
  /** Whether all that was sent and asked for has arrived. */
  isComplete: boolean;
}

/** Sends rows, and gives those that have changed elsewhere since a time of the server's. */
export async function exchangeRows(
  request: Omit<SyncRequest, "sourceTargetId">,
): Promise<Exchange> {
  const { targetId: sourceTargetId } = usePushTargetStore.getState();
  const reply = (await callSyncFunction(
    { ...request, sourceTargetId },
    "Sync failed: server error",
  )) as SyncResponse | null;
  if (!reply) throw new SyncError("Invalid server response");
  const { pull, serverTime, pushed, pushErrors, pullErrors } = reply;
  const isRefused = hasKeys(pushErrors) || hasKeys(pullErrors);
  const isArchiveCounted = isObject(pushed) && typeof pushed.entries_archive === "number";
  const isTimeKnown = !Number.isNaN(Date.parse(String(serverTime)));
  return {
    pull,
    serverTime: isTimeKnown ? String(serverTime) : null,
    isRefused,
    isComplete: !isRefused && isArchiveCounted && isTimeKnown,
  };
}

function hasKeys(errors: unknown): boolean {
  return isObject(errors) && Object.keys(errors).length > 0;
}

type SyncProbeResult = { supported: true; changed: boolean } | { supported: false };

/** Asks whether the cloud holds changes since a time of the server's, without fetching them. */
export async function probeSync(since: string | null): Promise<SyncProbeResult> {
  const reply = await callSyncFunction({ probe: true, since }, "Probe failed: server error");
  return reply?.probe === true && typeof reply.changed === "boolean"
    ? { supported: true, changed: reply.changed }
    : { supported: false };
}

/** Null when the reply can't be read. `failure` is what to say of a failure that says nothing itself. */
async function callSyncFunction(
  request: object,
  failure: string,
): Promise<Record<string, unknown> | null> {
  const execution = await withTimeout(ANSWER_TIMEOUT_MS, () =>
    runFunction(SYNC_FUNCTION_ID, request),
  );
  if (hasFailed(execution)) {
    throw new SyncError(execution.responseBody || execution.errors || failure);
  }
  return parseObject(execution.responseBody || "{}");
}
