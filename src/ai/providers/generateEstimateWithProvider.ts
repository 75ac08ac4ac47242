import type { AiProvider } from "@/db/tables/aiProviders";
import type { AiPhoto } from "@/platform/camera/photos.types";
import type { ProviderEstimateReply } from "./services/AiClient.types";
import { accessOf, aiClients } from "./services/aiClients";

/** Asks for a meal's ingredients as JSON. Whatever fails is an `AiProviderError`. */
export async function generateEstimateWithProvider(
  provider: AiProvider,
  text: string,
  signal?: AbortSignal,
  photo?: AiPhoto,
): Promise<ProviderEstimateReply> {
  return aiClients[provider.type].generateEstimate(accessOf(provider), text, signal, photo);
}
