import { type Execution, hasFailed, runFunction, SYNC_FUNCTION_ID } from "@/cloud/appwrite";
import { withTimeout } from "@/platform/network/withTimeout";
import { SyncError } from "./SyncError";

const ANSWER_TIMEOUT_MS = 120_000;

/** Gives the reply's text. The last argument is what to say of a failure that says nothing itself. */
export async function callSync(request: object, failure: string): Promise<string> {
  const execution = await callFunction(SYNC_FUNCTION_ID, request);
  if (hasFailed(execution)) {
    throw new SyncError(execution.responseBody || execution.errors || failure);
  }
  return execution.responseBody || "{}";
}

/** A function that doesn't answer counts as failed, and what it says later as unsaid. */
export function callFunction(id: string, request: object): Promise<Execution> {
  return withTimeout(ANSWER_TIMEOUT_MS, () => runFunction(id, request));
}
