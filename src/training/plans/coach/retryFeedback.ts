import type { ParsedWeek } from "./parseTrainingResponse";
import { TrainingParseError } from "./TrainingParseError";

const MAX_PROBLEMS = 10;

/** More than half of the sessions were no good. */
export function shouldRetryTrainingResponse({ dropped, received }: ParsedWeek): boolean {
  return dropped * 2 > received;
}

/** What the AI has to correct. */
export function trainingProblems(result: ParsedWeek | TrainingParseError): readonly string[] {
  return result instanceof TrainingParseError ? result.errors : result.warnings;
}

/** Stands in the second request. */
export function buildRetryFeedback(problems: readonly string[]): string {
  return [
    "Fix these problems: return the complete corrected JSON object again.",
    ...problems.slice(0, MAX_PROBLEMS).map((problem) => `- ${problem}`),
  ].join("\n");
}
