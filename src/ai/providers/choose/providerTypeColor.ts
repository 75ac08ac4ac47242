import type { AiProvider } from "@/db/tables/aiProviders";
import type { TagColorKey } from "@/values/tagColors";

export const PROVIDER_TYPE_COLOR: Readonly<Record<AiProvider["type"], TagColorKey>> = {
  gemini: "blue",
  openai: "emerald",
  anthropic: "orange",
  custom: "violet",
};
