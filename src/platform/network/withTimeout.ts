/**
 * Runs a request that ends after a time, and when the caller aborts it. Both abort the signal that
 * `request` gets. From `endTimeout` on only the caller can end it.
 */
export async function withTimeout<Reply>(
  timeoutMs: number,
  request: (signal: AbortSignal, endTimeout: () => void) => Promise<Reply>,
  callerSignal?: AbortSignal,
): Promise<Reply> {
  const controller = new AbortController();
  const abort = () => controller.abort();
  const timer = setTimeout(abort, timeoutMs);
  const endTimeout = () => clearTimeout(timer);
  callerSignal?.addEventListener("abort", abort);
  if (callerSignal?.aborted) abort();
  try {
    // The phone's `fetch` never ends the reading of a body that was cut off.
    return await Promise.race([
      request(controller.signal, endTimeout),
      rejectOnAbort(controller.signal),
    ]);
  } finally {
    endTimeout();
    callerSignal?.removeEventListener("abort", abort);
  }
}

function rejectOnAbort(signal: AbortSignal): Promise<never> {
  return new Promise((_, reject) => {
    const fail = () => reject(new Error("The request was aborted"));
    if (signal.aborted) fail();
    else signal.addEventListener("abort", fail);
  });
}
