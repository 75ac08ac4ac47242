import type { PlanRunContext } from "../coach/planRunContext.types";
import type { TrainingGenerateError } from "../coach/TrainingGenerateError";
import type { WeekSummary } from "../weeks/weekSummary";

export interface SummarizeOptions {
  /** The latest week without one. */
  weekIndex?: number;
  /** Whether the coach looks back on it; by default when there is a provider. */
  withAi?: boolean;
  /** What the athlete has to say about the week. */
  extraInfo?: string;
}

interface SummarizedWeek {
  weekIndex: number;
  summary: WeekSummary;
  /** Why the summary has no text of the coach. */
  aiError: TrainingGenerateError | null;
}

/** Fails with a `TrainingGenerateError`. */
export async function summarizeWeek(
  _run: PlanRunContext,
  _options: SummarizeOptions = {},
): Promise<SummarizedWeek> {
  throw new Error("summarizeWeek is being written");
}
