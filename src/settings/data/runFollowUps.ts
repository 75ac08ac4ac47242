import { logFailure } from "@/platform/logFailure";

/**
 * For what follows a change of the data, step by step: that is done by then, so a step that fails must
 * not keep the others from running.
 */
export async function runFollowUps(steps: readonly (() => unknown)[]): Promise<void> {
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      logFailure("Following a change of the data")(error);
    }
  }
}
