import type { TFunction } from "i18next";
import { parseProviderJson } from "@/ai/estimate/parseProviderJson";
import { AiProviderError } from "@/ai/providers/AiProviderError";
import { getAiPrompt } from "@/ai/providers/aiPrompts";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import { withProviderDetail } from "@/ai/providers/withProviderDetail";
import type { AiProvider } from "@/db/aiProviders";
import { isObject } from "@/values/parseObject";
import type { CompleteDayRequest } from "./buildCompleteDayRequest";
import { buildDietPrompt } from "./buildDietPrompt";
import { type DietResponse, validateDietResponse } from "./validateDietResponse";

export type DietProposalResult =
  | { status: "ok"; response: DietResponse }
  /** The message is ready to show. */
  | { status: "error"; message: string }
  | { status: "cancelled" };

/** Asks the provider for the rest of a day's food. Never rejects. */
export async function generateDietProposal(
  provider: AiProvider,
  request: CompleteDayRequest,
  signal: AbortSignal | undefined,
  t: TFunction,
): Promise<DietProposalResult> {
  const result = await askProvider(provider, request, signal, t);
  return signal?.aborted ? { status: "cancelled" } : result;
}

async function askProvider(
  provider: AiProvider,
  request: CompleteDayRequest,
  signal: AbortSignal | undefined,
  t: TFunction,
): Promise<DietProposalResult> {
  const fail = (message: string, detail?: string) => ({
    status: "error" as const,
    message: withProviderDetail(message, detail, provider.api_key),
  });
  let text: string;
  try {
    const system = getAiPrompt("dietSystem");
    const prompt = buildDietPrompt(request);
    text = await generateTextWithProvider(provider, "diet", system, prompt, signal);
  } catch (error) {
    const detail = error instanceof Error ? error.message : undefined;
    if (!(error instanceof AiProviderError)) return fail(t("aiEstimate.error.network"), detail);
    if (error.kind === "cancelled") return { status: "cancelled" };
    return fail(
      error.timedOut ? t("completeToday.errorTimeout") : t(`aiEstimate.error.${error.kind}`),
      detail,
    );
  }
  const reply = readReply(text);
  if (!isObject(reply) || !Array.isArray(reply.days)) {
    return fail(t("aiEstimate.error.malformed"), text);
  }
  const { library, allowExternal } = request;
  return { status: "ok", response: validateDietResponse(reply, library, allowExternal) };
}

function readReply(text: string): unknown {
  try {
    return parseProviderJson(text);
  } catch {
    return null;
  }
}
