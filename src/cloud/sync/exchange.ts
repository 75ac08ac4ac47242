import { usePushTargetStore } from "@/cloud/account/usePushTargetStore";
import { parseObject } from "@/values/parseObject";
import { callSync } from "./callSync";
import { measureClockOffset } from "./clockOffset";
import { SyncError } from "./SyncError";
import type { SyncRequest, SyncResponse } from "./syncProtocol.types";

interface Exchange {
  reply: SyncResponse;
  /** The server's time; null when the reply has none. */
  serverTime: string | null;
  clockOffsetMs: number;
}

/** One call of the sync function. */
export async function exchange(
  request: Omit<SyncRequest, "sourceTargetId">,
  oldOffsetMs: number,
): Promise<Exchange> {
  const { targetId: sourceTargetId } = usePushTargetStore.getState();
  const sentMs = Date.now();
  const body = await callSync({ ...request, sourceTargetId }, "Sync failed: server error");
  const receivedMs = Date.now();
  const reply = parseObject(body) as SyncResponse | null;
  if (!reply) throw new SyncError("Invalid server response");
  const serverMs = Date.parse(String(reply.serverTime));
  return {
    reply,
    serverTime: Number.isNaN(serverMs) ? null : String(reply.serverTime),
    clockOffsetMs: measureClockOffset({ serverMs, sentMs, receivedMs }, oldOffsetMs),
  };
}
