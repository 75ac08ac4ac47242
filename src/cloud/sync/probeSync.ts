import { parseObject } from "@/values/parseObject";
import { callSync } from "./callSync";

export type SyncProbeResult = { supported: true; changed: boolean } | { supported: false };

/** Asks whether the cloud holds changes since a time of the server's, without fetching them. */
export async function probeSync(since: string | null): Promise<SyncProbeResult> {
  const reply = parseObject(await callSync({ probe: true, since }, "Probe failed: server error"));
  return reply?.probe === true && typeof reply.changed === "boolean"
    ? { supported: true, changed: reply.changed }
    : { supported: false };
}
