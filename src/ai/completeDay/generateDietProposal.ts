import type { TFunction } from "i18next";
import { AiProviderError } from "@/ai/providers/AiProviderError";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import { parseProviderJson } from "@/ai/providers/parseProviderJson";
import { type AiResult, settleAiRequest } from "@/ai/providers/settleAiRequest";
import type { AiProvider } from "@/db/tables/aiProviders";
import { isObject } from "@/values/parseObject";
import { getAiPrompt } from "../prompts/aiPrompts";
import type { CompleteDayRequest } from "./buildCompleteDayRequest";
import { buildDietPrompt } from "./buildDietPrompt";
import { type DietResponse, validateDietResponse } from "./validateDietResponse";

export type DietProposalResult = AiResult<{ response: DietResponse }>;

/** Asks the provider for the rest of a day's food. */
export function generateDietProposal(
  provider: AiProvider,
  request: CompleteDayRequest,
  signal: AbortSignal | undefined,
  t: TFunction,
): Promise<DietProposalResult> {
  const ask = async () => {
    const system = getAiPrompt("dietSystem");
    const prompt = buildDietPrompt(request);
    const text = await generateTextWithProvider(provider, "diet", system, prompt, signal);
    const { library, allowExternal } = request;
    return { response: validateDietResponse(readReply(text), library, allowExternal) };
  };
  return settleAiRequest(provider, signal, ask, (kind, { timedOut }) =>
    t(timedOut ? "completeToday.errorTimeout" : `aiEstimate.error.${kind}`),
  );
}

/** What the service has answered is the detail of the failure. */
function readReply(text: string): unknown {
  try {
    const reply = parseProviderJson(text);
    if (isObject(reply) && Array.isArray(reply.days)) return reply;
  } catch {}
  throw new AiProviderError("malformed", text);
}
