import type { TFunction } from "i18next";
import { aiErrorKey } from "@/ai/providers/aiErrorKey";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import { type AiResult, settleAiRequest } from "@/ai/providers/settleAiRequest";
import type { AiProvider } from "@/db/tables/aiProviders";
import { getAiPrompt } from "../prompts/aiPrompts";

/** The reply as it came, never blank. */
export type AiAnalysisResult = AiResult<{ text: string }>;

/** Asks for an answer in Markdown. */
export function generateAiAnalysis(
  provider: AiProvider,
  prompt: string,
  signal: AbortSignal | undefined,
  t: TFunction,
  system: string = getAiPrompt("analysisSystem"),
): Promise<AiAnalysisResult> {
  return settleAiRequest(
    provider,
    signal,
    async () => ({
      text: await generateTextWithProvider(provider, "analysis", system, prompt, signal),
    }),
    (_, error) => t(aiErrorKey(error)),
  );
}
