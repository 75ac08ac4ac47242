import type { TrainingBreak } from "../calendar/trainingBreak";
import type { PhaseName } from "../calendar/weekPhase";
import type { PlanRunContext } from "../coach/planRunContext.types";
import type { StoredSession } from "../weeks/storedWeek";

export interface GenerateOptions {
  /** Without one it is the next week, or the latest one again while it could not be written. */
  weekIndex?: number;
  /** What the athlete wishes for the week. */
  userNote?: string;
  /** The week is a soft restart after it. */
  returnFromBreak?: TrainingBreak;
}

export interface GeneratedWeek {
  weekIndex: number;
  weekStart: string;
  weekEnd: string;
  phase: PhaseName;
  weekSummary: string;
  sessions: StoredSession[];
  /** How many sessions of the coach's reply were no good. */
  dropped: number;
  repaired: boolean;
  warnings: string[];
  /** The coach was asked twice. */
  retried: boolean;
  /** The week was only written again. */
  reusedAi: boolean;
  /** The files that could not be used. */
  attachmentsSkipped: string[];
}

/** Fails with a `TrainingGenerateError`. */
export async function generateNextWeek(
  _run: PlanRunContext,
  _options: GenerateOptions = {},
): Promise<GeneratedWeek> {
  throw new Error("generateNextWeek is being written");
}
