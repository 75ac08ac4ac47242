import type { TFunction } from "i18next";
import { aiErrorKey } from "@/ai/providers/aiErrorKey";
import { getAiPrompt } from "@/ai/providers/aiPrompts";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import { toProviderError } from "@/ai/providers/toProviderError";
import { withProviderDetail } from "@/ai/providers/withProviderDetail";
import type { AiProvider } from "@/db/aiProviders";

export type AiAnalysisResult =
  /** The reply as it came, never blank. */
  | { status: "ok"; text: string }
  /** The message is ready to show. */
  | { status: "error"; message: string }
  | { status: "cancelled" };

/** Asks for an answer in Markdown. Never rejects, and an aborted request never gives an answer. */
export async function generateAiAnalysis(
  provider: AiProvider,
  prompt: string,
  signal: AbortSignal | undefined,
  t: TFunction,
  system: string = getAiPrompt("analysisSystem"),
): Promise<AiAnalysisResult> {
  try {
    const text = await generateTextWithProvider(provider, "analysis", system, prompt, signal);
    return signal?.aborted ? { status: "cancelled" } : { status: "ok", text };
  } catch (error) {
    const { kind, message: detail } = toProviderError(error);
    if (kind === "cancelled" || signal?.aborted) return { status: "cancelled" };
    const message = withProviderDetail(t(aiErrorKey(error)), detail, provider.api_key);
    return { status: "error", message };
  }
}
