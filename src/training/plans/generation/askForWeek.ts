import { cutText } from "@/values/cutText";
import { askCoach } from "../coach/askCoach";
import {
  type ParsedWeek,
  parseTrainingResponse,
  type WeekRules,
} from "../coach/parseTrainingResponse";
import type { PlanRunContext } from "../coach/planRunContext.types";
import {
  buildRetryFeedback,
  shouldRetryTrainingResponse,
  trainingProblems,
} from "../coach/retryFeedback";
import { TrainingGenerateError } from "../coach/TrainingGenerateError";
import { TrainingParseError } from "../coach/TrainingParseError";
import type { CoachPrompt } from "../coach/trainingPrompt.types";

interface CoachedWeek extends ParsedWeek {
  /** The coach was asked twice. */
  retried: boolean;
}

const MAX_REPLY_CHARS = 8000;

/** The coach's week. After a bad reply it is asked once more, and told what was wrong. */
export async function askForWeek(
  run: PlanRunContext,
  prompt: CoachPrompt,
  rules: WeekRules,
): Promise<CoachedWeek> {
  run.onStage("generating");
  const reply = await askCoach(run, "plan", prompt);
  const first = readReply(reply, rules);
  const isUsable = !(first instanceof TrainingParseError);
  if (isUsable && !shouldRetryTrainingResponse(first)) return { ...first, retried: false };

  run.onStage("retrying");
  const feedback = buildRetryFeedback(trainingProblems(first));
  const user = [
    prompt.user,
    "",
    "Your previous reply:",
    cutText(reply, MAX_REPLY_CHARS),
    "",
    feedback,
  ].join("\n");
  try {
    const second = readReply(await askCoach(run, "plan", { ...prompt, user }), rules);
    if (!(second instanceof TrainingParseError)) return { ...second, retried: true };
    throw new TrainingGenerateError("parse", { detail: second.errors.join("; ") });
  } catch (error) {
    const isCancelled = error instanceof TrainingGenerateError && error.code === "cancelled";
    if (!isUsable || isCancelled) throw error;
    const warnings = ["retry failed, kept the first reply", ...first.warnings];
    return { ...first, warnings, retried: true };
  }
}

function readReply(reply: string, rules: WeekRules): ParsedWeek | TrainingParseError {
  try {
    return parseTrainingResponse(reply, rules);
  } catch (error) {
    if (error instanceof TrainingParseError) return error;
    throw error;
  }
}
