import { withTimeout } from "@/platform/network/withTimeout";
import { parseObject } from "@/values/parseObject";
import { runFunction, SHARE_FUNCTION_ID } from "../appwrite";
import type { ShareType } from "./importPayload.types";

const TIMEOUT_MS = 15_000;

interface Reply {
  status: number;
  /** Null when the function answered with anything but an object. */
  data: Record<string, unknown> | null;
}

/** Stores a sealed text and gives its id. Rejects when the service doesn't take it. */
export async function createShare(type: ShareType, payload: string): Promise<string> {
  const { status, data } = await callShareFunction({ op: "create", type, payload });
  if (status !== 200 || typeof data?.id !== "string") throw new Error(`Not stored (${status})`);
  return data.id;
}

export function fetchShare(id: string): Promise<Reply> {
  return callShareFunction({ op: "resolve", id });
}

async function callShareFunction(request: object): Promise<Reply> {
  const { responseStatusCode, responseBody } = await withTimeout(TIMEOUT_MS, () =>
    runFunction(SHARE_FUNCTION_ID, request),
  );
  return { status: responseStatusCode, data: parseObject(responseBody) };
}
