import type { TFunction } from "i18next";
import { parseProviderJson } from "@/ai/estimate/parseProviderJson";
import { AiProviderError } from "@/ai/providers/AiProviderError";
import { getAiPrompt } from "@/ai/providers/aiPrompts";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import { toProviderError } from "@/ai/providers/toProviderError";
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
  const result = await askProvider(provider, request, signal).catch(
    (error: unknown): DietProposalResult => {
      const { kind, timedOut, message: detail } = toProviderError(error);
      if (kind === "cancelled") return { status: "cancelled" };
      const message = t(timedOut ? "completeToday.errorTimeout" : `aiEstimate.error.${kind}`);
      return { status: "error", message: withProviderDetail(message, detail, provider.api_key) };
    },
  );
  // An answer may come just before the user cancels.
  return signal?.aborted ? { status: "cancelled" } : result;
}

async function askProvider(
  provider: AiProvider,
  request: CompleteDayRequest,
  signal: AbortSignal | undefined,
): Promise<DietProposalResult> {
  const system = getAiPrompt("dietSystem");
  const prompt = buildDietPrompt(request);
  const text = await generateTextWithProvider(provider, "diet", system, prompt, signal);
  const { library, allowExternal } = request;
  return {
    status: "ok",
    response: validateDietResponse(readReply(text), library, allowExternal),
  };
}

/** What the service has answered is the detail of the failure. */
function readReply(text: string): unknown {
  try {
    const reply = parseProviderJson(text);
    if (isObject(reply) && Array.isArray(reply.days)) return reply;
  } catch {}
  throw new AiProviderError("malformed", text);
}
