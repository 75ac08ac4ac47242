import type { AiProvider } from "@/db/tables/aiProviders";
import type { AiTask } from "./AiTask";
import { accessOf, aiClients } from "./services/aiClients";
import { withoutKey } from "./withProviderDetail";

/**
 * Gives the reply as it came, never blank, but without the key: some services send a complaint that
 * names it as an answer, which others may get to read. Whatever fails is an `AiProviderError`.
 */
export async function generateTextWithProvider(
  provider: AiProvider,
  task: AiTask,
  system: string,
  input: string,
  signal?: AbortSignal,
): Promise<string> {
  const access = accessOf(provider);
  const reply = await aiClients[provider.type].generateText(access, task, system, input, signal);
  return withoutKey(reply, access.apiKey);
}
