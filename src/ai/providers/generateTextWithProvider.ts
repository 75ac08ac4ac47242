import type { AiProvider } from "@/db/aiProviders";
import type { AiTask } from "./AiTask";
import { accessOf, aiClients } from "./services/aiClients";

/** Gives the reply as it came, never blank. Whatever fails is an `AiProviderError`. */
export async function generateTextWithProvider(
  provider: AiProvider,
  task: AiTask,
  system: string,
  input: string,
  signal?: AbortSignal,
): Promise<string> {
  return aiClients[provider.type].generateText(accessOf(provider), task, system, input, signal);
}
