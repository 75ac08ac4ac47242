import { aiErrorKey } from "@/ai/providers/aiErrorKey";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import { toProviderError } from "@/ai/providers/toProviderError";
import type { PlanRunContext } from "./planRunContext.types";
import { TrainingGenerateError } from "./TrainingGenerateError";
import type { CoachPrompt } from "./trainingPrompt.types";

/** One request to the run's AI provider. Whatever fails becomes a `TrainingGenerateError`. */
export async function askCoach(
  { provider, signal }: Pick<PlanRunContext, "provider" | "signal">,
  task: "plan" | "summary",
  { system, user }: CoachPrompt,
  weekIndex?: number,
): Promise<string> {
  if (signal.aborted) throw new TrainingGenerateError("cancelled", { weekIndex });
  if (!provider) throw new TrainingGenerateError("noProvider", { weekIndex });
  try {
    return await generateTextWithProvider(provider, task, system, user, signal);
  } catch (error) {
    const failure = toProviderError(error);
    const { kind, message: detail } = failure;
    if (signal.aborted || kind === "cancelled") {
      throw new TrainingGenerateError("cancelled", { weekIndex });
    }
    throw new TrainingGenerateError("ai", { i18nKey: aiErrorKey(failure), detail, weekIndex });
  }
}
