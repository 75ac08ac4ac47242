import type { AiProvider } from "@/db/tables/aiProviders";

export function pickDefaultProvider(providers: readonly AiProvider[]): AiProvider | null {
  return providers.find((provider) => provider.is_default) ?? providers[0] ?? null;
}
