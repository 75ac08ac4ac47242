/** The official services, in the order in which they are offered. */
export const PROVIDER_TYPE_KEYS = {
  gemini: "settings.aiProviderTypeGemini",
  openai: "settings.aiProviderTypeOpenai",
  anthropic: "settings.aiProviderTypeAnthropic",
} as const;
