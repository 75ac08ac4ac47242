import { logFailure } from "@/platform/logFailure";

/** One that throws keeps neither the others from being called nor the caller from going on. */
export function callEach<Value>(listeners: Iterable<(value: Value) => void>, value: Value): void {
  for (const listener of listeners) {
    try {
      listener(value);
    } catch (error) {
      logFailure("A listener of the database")(error);
    }
  }
}
