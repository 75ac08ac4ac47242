import type { AiProvider } from "@/db/tables/aiProviders";
import { AiProviderError } from "../AiProviderError";
import type { AiAccess, AiClient } from "./AiClient.types";
import { anthropicClient } from "./anthropicClient";
import { geminiClient } from "./geminiClient";
import { openAiClient } from "./openAiClient";

export const aiClients: Record<AiProvider["type"], AiClient> = {
  gemini: geminiClient,
  openai: openAiClient,
  anthropic: anthropicClient,
  custom: openAiClient,
};

/** A key can't be read in a database that came from another phone. */
export function accessOf({ api_key, base_url }: AiProvider): AiAccess {
  if (!api_key) throw new AiProviderError("missingKey", "");
  return { apiKey: api_key, baseUrl: base_url };
}
