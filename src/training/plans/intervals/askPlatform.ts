import { TrainingGenerateError } from "../coach/TrainingGenerateError";

interface PlatformFailure {
  signal: AbortSignal;
  /** What it means for the run, unless the user has cancelled that. */
  code: "intervals" | "partialWrite";
  weekIndex: number;
}

/** One thing that a run wants of intervals.icu. Whatever fails becomes a `TrainingGenerateError`. */
export async function askPlatform<Reply>(
  { signal, code, weekIndex }: PlatformFailure,
  request: () => Promise<Reply>,
): Promise<Reply> {
  try {
    return await request();
  } catch (error) {
    if (signal.aborted) throw new TrainingGenerateError("cancelled", { weekIndex });
    const detail = error instanceof Error ? error.message : null;
    throw new TrainingGenerateError(code, { detail, weekIndex });
  }
}
