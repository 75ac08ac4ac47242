export const aiProviderSheet = {
  helpSheetTitle: "About AI providers",
  helpIntro: "Your own AI accounts, used for the in-app “Generate AI estimate”.",
  help: {
    provider: {
      title: "Provider",
      body: "Gemini, OpenAI and Anthropic are the official providers; you can save one of each. Choose Custom for any other OpenAI-compatible service, and add as many of those as you like.",
    },
    label: {
      title: "Label (custom only)",
      body: "A name that helps you tell your custom providers apart.",
    },
    baseUrl: {
      title: "Base URL (custom only)",
      body: "The web address of the OpenAI-compatible API to use, for example https://api.example.com/v1",
    },
    apiKey: {
      title: "API key",
      body: "Your own key from the provider (for official providers, use the link under the provider tabs to get one). It stays on this device and is never uploaded to your Fenmora account.",
    },
    privacy: {
      title: "What gets sent?",
      body: "Only what the feature you use needs. An estimate sends your text, your photo and, if you allow it, similar foods from your library. \"Complete today\" sends today's targets, what's left of them and your activities, with your foods and dishes to choose from. The diet analysis sends the last 14 days of your diary, your weight and your profile. Training analyses and plans send your workouts, wellness data, profile, notes and attached files. All of it goes directly from your device to the provider you chose, using your key, and never through Fenmora's servers.",
    },
  },
} as const;
