export const aiProviderSheet = {
  helpSheetTitle: "",
  helpIntro: "",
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
