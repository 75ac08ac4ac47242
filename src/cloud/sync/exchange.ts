import { usePushTargetStore } from "@/cloud/account/usePushTargetStore";
import { parseObject } from "@/values/parseObject";
import { callSync } from "./callSync";
import type { Answer } from "./clockOffset";
import { SyncError } from "./SyncError";
import type { SyncRequest, SyncResponse } from "./syncProtocol.types";

interface Exchange extends Answer {
  reply: SyncResponse;
  /** The server's time; null when the reply has none. */
  serverTime: string | null;
}

/** One call of the sync function. */
export async function exchange(request: Omit<SyncRequest, "sourceTargetId">): Promise<Exchange> {
  const { targetId: sourceTargetId } = usePushTargetStore.getState();
  const sentMs = Date.now();
  const body = await callSync({ ...request, sourceTargetId }, "Sync failed: server error");
  // The clock may have been set back meanwhile.
  const receivedMs = Math.max(sentMs, Date.now());
  const reply = parseObject(body) as SyncResponse | null;
  if (!reply) throw new SyncError("Invalid server response");
  const serverMs = Date.parse(String(reply.serverTime));
  const serverTime = Number.isNaN(serverMs) ? null : String(reply.serverTime);
  return { reply, serverTime, serverMs, sentMs, receivedMs };
}
