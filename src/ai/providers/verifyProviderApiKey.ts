import type { AiProvider } from "@/db/tables/aiProviders";
import { aiClients } from "./services/aiClients";

/** Resolves when the service takes the key; otherwise rejects with an `AiProviderError`. */
export function verifyProviderApiKey(
  type: AiProvider["type"],
  apiKey: string,
  baseUrl: string | null = null,
): Promise<void> {
  return aiClients[type].verifyApiKey({ apiKey, baseUrl });
}
