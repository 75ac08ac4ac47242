export const PROVIDER_TYPE_KEYS = {
  gemini: "settings.aiProviderTypeGemini",
  openai: "settings.aiProviderTypeOpenai",
  anthropic: "settings.aiProviderTypeAnthropic",
} as const;
