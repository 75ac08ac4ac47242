/**
 * Runs a request that ends after a time, and when the caller's controller aborts it. Both abort the
 * signal that `request` gets.
 */
export async function withTimeout<Reply>(
  timeoutMs: number,
  request: (signal: AbortSignal) => Promise<Reply>,
  controller = new AbortController(),
): Promise<Reply> {
  const timer = setTimeout(() => controller.abort(), timeoutMs);
  try {
    // The phone's `fetch` never ends the reading of a body that was cut off.
    return await Promise.race([request(controller.signal), rejectOnAbort(controller.signal)]);
  } finally {
    clearTimeout(timer);
  }
}

function rejectOnAbort(signal: AbortSignal): Promise<never> {
  return new Promise((_, reject) => {
    const fail = () => reject(new Error("The request was aborted"));
    if (signal.aborted) fail();
    else signal.addEventListener("abort", fail);
  });
}
