import type { AiProvider } from "@/db/aiProviders";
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

export function accessOf({ api_key, base_url }: AiProvider): AiAccess {
  return { apiKey: api_key, baseUrl: base_url };
}
