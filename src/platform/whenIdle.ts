/** Runs the work once, when the app has nothing else to do. Gives the function that calls it off. */
export function whenIdle(work: () => void): () => void {
  // Some browsers lack it.
  if (typeof requestIdleCallback !== "function") {
    const timer = setTimeout(work, 1000);
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(work);
  return () => cancelIdleCallback(request);
}
