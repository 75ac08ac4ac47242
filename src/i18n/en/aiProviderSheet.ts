export const aiProviderSheet = {
  helpSheetTitle: "About AI providers",
  helpIntro: "Your own AI accounts, used for the in-app “Generate AI estimate”.",
  help: {
    provider: {
      title: "",
      body: "",
    },
    label: {
      title: "",
      body: "",
    },
    baseUrl: {
      title: "",
      body: "",
    },
    apiKey: {
      title: "",
      body: "",
    },
    privacy: {
      title: "",
      body: "",
    },
  },
};
