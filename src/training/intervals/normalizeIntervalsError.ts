import { IntervalsIcuError } from "./api/IntervalsIcuError";

/** What to tell the user of a failure; null when it is none of the platform's. */
export function normalizeIntervalsError(error: unknown): string | null {
  return error instanceof IntervalsIcuError ? error.message : null;
}
