import { AiProviderError } from "./AiProviderError";

/** Whatever else fails on the way to an AI service counts as a failure of the network. */
export function toProviderError(error: unknown): AiProviderError {
  if (error instanceof AiProviderError) return error;
  return new AiProviderError("network", error instanceof Error ? error.message : "");
}
