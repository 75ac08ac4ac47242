import { logFailure } from "@/platform/logFailure";

/** For work that must not keep the app from opening. Tells whether it succeeded. */
export async function attempt(name: string, work: () => Promise<unknown>): Promise<boolean> {
  try {
    await work();
    return true;
  } catch (error) {
    logFailure(name)(error);
    return false;
  }
}
