/** For work that the next start repeats and that must not keep the app from opening. */
export async function attempt(work: () => Promise<unknown>): Promise<void> {
  try {
    await work();
  } catch {
    // What it would have done is missing until then.
  }
}
