import type { TFunction } from "i18next";
import { dishToFoodIfSingle } from "@/ai/estimate/estimateForms";
import { parseProviderJson } from "@/ai/estimate/parseProviderJson";
import { ESTIMATE_VERSION, readEstimate } from "@/ai/estimate/readEstimate";
import { AiProviderError } from "@/ai/providers/AiProviderError";
import { generateEstimateWithProvider } from "@/ai/providers/generateEstimateWithProvider";
import { toProviderError } from "@/ai/providers/toProviderError";
import { withProviderDetail } from "@/ai/providers/withProviderDetail";
import type { AiProvider } from "@/db/aiProviders";
import type { AiPhoto } from "@/platform/photos.types";
import type { AiEstimate } from "@/records/estimate.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import { isObject } from "@/values/parseObject";
import { applyLibraryMatches, matchedLibraryNames, withoutLibraryIds } from "./applyLibraryMatches";
import { buildLibraryBlock, pickLibraryCandidates } from "./libraryCandidates";

export interface GeneratedEstimate {
  estimate: AiEstimate;
  /** What was asked, without the foods of the library. */
  prompt: string;
  /** How many of those were sent along. */
  libraryCount: number;
  /** The ones that the estimate was made from. */
  libraryMatchedNames: string[];
}

export type AiEstimateResult =
  | ({ status: "ok" } & GeneratedEstimate)
  /** The message is for an alert. */
  | { status: "error"; message: string }
  | { status: "cancelled" };

/**
 * Has an AI service estimate a meal from its description, a photo or both. Foods of the library that
 * resemble the description go along, and keep their own values in the answer.
 */
export async function generateAiEstimate(
  provider: AiProvider,
  text: string,
  signal: AbortSignal,
  t: TFunction,
  photo?: AiPhoto | null,
  library: readonly FoodLibraryRow[] = [],
): Promise<AiEstimateResult> {
  const fail = (message: string, detail?: string): AiEstimateResult => ({
    status: "error",
    message: withProviderDetail(message, detail, provider.api_key),
  });

  const ask = async (): Promise<AiEstimateResult> => {
    const candidates = pickLibraryCandidates(text, library);
    const block = buildLibraryBlock(candidates);
    const request = text + block;
    const reply = await generateEstimateWithProvider(provider, request, signal, photo ?? undefined);
    const { name, ingredients } = readMeal(reply.text);
    const result = readEstimate({
      fenmora: ESTIMATE_VERSION,
      type: "dish",
      name,
      ingredients:
        photo?.kind === "label"
          ? withoutLibraryIds(ingredients)
          : applyLibraryMatches(ingredients, candidates),
    });
    if (!result.ok) return fail(t(`pasteEstimate.error.${result.errorKey}`), result.error);
    return {
      status: "ok",
      estimate: dishToFoodIfSingle(result.value),
      prompt: reply.prompt.replace(block, ""),
      libraryCount: candidates.length,
      libraryMatchedNames: matchedLibraryNames(ingredients, candidates),
    };
  };

  const result = await ask().catch((error: unknown): AiEstimateResult => {
    const { kind, message } = toProviderError(error);
    if (kind === "cancelled") return { status: "cancelled" };
    return fail(t(`aiEstimate.error.${kind}`), message);
  });
  // An answer may come just before the user cancels.
  return signal.aborted ? { status: "cancelled" } : result;
}

/** What the service has answered is the detail of the failure. */
function readMeal(reply: string): Record<string, unknown> {
  try {
    const meal = parseProviderJson(reply);
    return isObject(meal) ? meal : {};
  } catch {
    throw new AiProviderError("malformed", reply);
  }
}
