import type { TFunction } from "i18next";
import { dishToFoodIfSingle } from "@/ai/estimate/convertEstimate";
import { ESTIMATE_VERSION, type EstimateErrorKey, readEstimate } from "@/ai/estimate/readEstimate";
import { AiProviderError } from "@/ai/providers/AiProviderError";
import { generateEstimateWithProvider } from "@/ai/providers/generateEstimateWithProvider";
import { parseProviderJson } from "@/ai/providers/parseProviderJson";
import { type AiResult, settleAiRequest } from "@/ai/providers/settleAiRequest";
import type { AiProvider } from "@/db/tables/aiProviders";
import type { AiPhoto } from "@/platform/camera/photos.types";
import type { AiEstimate } from "@/records/estimate.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import { isObject } from "@/values/parseObject";
import { applyLibraryMatches, matchedLibraryNames, withLabelValues } from "./applyLibraryMatches";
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

export type AiEstimateResult = AiResult<GeneratedEstimate>;

/**
 * Has an AI service estimate a meal from its description, a photo or both. Foods of the library that
 * resemble the description go along, and keep their own values in the answer.
 */
export function generateAiEstimate(
  provider: AiProvider,
  text: string,
  signal: AbortSignal,
  t: TFunction,
  photo?: AiPhoto | null,
  library: readonly FoodLibraryRow[] = [],
): Promise<AiEstimateResult> {
  const ask = async (): Promise<GeneratedEstimate> => {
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
          ? withLabelValues(ingredients)
          : applyLibraryMatches(ingredients, candidates),
    });
    if (!result.ok) throw new UnsoundEstimate(result.errorKey, result.error);
    return {
      estimate: dishToFoodIfSingle(result.value),
      prompt: reply.prompt.replace(block, ""),
      libraryCount: candidates.length,
      libraryMatchedNames: matchedLibraryNames(ingredients, candidates),
    };
  };
  return settleAiRequest(provider, signal, ask, (kind, error) =>
    t(
      error instanceof UnsoundEstimate
        ? `pasteEstimate.error.${error.errorKey}`
        : `aiEstimate.error.${kind}`,
    ),
  );
}

/** A reply that could be read, but can't be true. */
class UnsoundEstimate extends AiProviderError {
  constructor(
    readonly errorKey: EstimateErrorKey,
    message: string,
  ) {
    super("malformed", message);
  }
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
