export const aiEstimate = {
  modeAi: "AI",
  modeCode: "Fenmora code",
  title: "Generate AI estimate",
  providerSheetTitle: "AI provider",
  fabAction: "Generate AI estimate",
  intro:
    "Describe what you ate. Fenmora sends it to your chosen AI provider using your own API key and returns a calorie and macro estimate.",
  inputLabel: "What did you eat?",
  inputPlaceholder: "e.g. a bowl of chicken rice with teriyaki sauce",
  generate: "Generate",
  photoLabel: "Photo (optional)",
  takePhoto: "Take photo",
  chooseFromGallery: "Gallery",
  removePhoto: "Remove photo",
  photoPermissionDenied:
    "Camera access was denied. Allow it in your device settings or choose a photo from the gallery.",
  labelPhotoPermissionDenied:
    "Camera access was denied. Allow it in your device settings to photograph the label.",
  editText: "Edit description",
  editPrompt: "Edit prompt",
  useLibrary: "Use my food library",
  useLibraryHint:
    "Reuse foods already saved in your library; only the rest is estimated by the AI.",
  share: "Share estimate",
  noKeyButton: "Add AI provider",
  error: {
    missingKey: "This AI provider has no API key. Add it in Settings → Integrations.",
    network: "Couldn't reach the AI provider. Check your connection and try again.",
    unauthorized: "Your API key was rejected. Check it in Settings → Integrations.",
    rateLimited: "The provider is rate-limiting your key. Wait a moment and try again.",
    serverError: "The provider had a problem on its end. Try again in a moment.",
    blocked: "The provider declined to answer this request. Try rephrasing.",
    unexpected: "Something went wrong. Please try again.",
    malformed: "The provider's response couldn't be read. Try again or rephrase.",
    photoFailed: "Couldn't load that photo. Try another one.",
  },
  helpSheetTitle: "About AI estimates",
  help: {
    whatIsThis: {
      title: "What is this?",
      body: "Describe a meal in your own words, and your AI provider estimates its ingredients, calories and macros. You can adjust the weights, then log the meal or save it for later.",
    },
    privacy: {
      title: "What gets sent?",
      body: 'Your description and, if you add one, your photo. While "Use my food library" is on, up to 40 foods from your library that resemble your description go along too, with their names and nutrition values. Everything is sent directly from your device to the provider you chose, using your key, and never through Fenmora\'s servers.',
    },
    providerPicker: {
      title: "AI provider",
      body: "The service that makes the estimate, with your own API key. Tap its name to use another one this time or to add a new one.",
    },
    photo: {
      title: "Photo",
      body: "Take a photo of your meal or choose one from the gallery. It helps the AI judge the ingredients and portion sizes. A few words about what it can't show, such as oil or sugar, make the estimate better.",
    },
    accuracy: {
      title: "How accurate is it?",
      body: "It's an estimate and can be wrong, especially about weights, oil and sauces. The more you say about amounts and ingredients, the better it gets. Check the values and adjust the weights before you save.",
    },
    library: {
      title: "Use my food library",
      body: "When the AI recognizes an ingredient from your library, its saved values are used and only the weight is estimated. Turn this off to have everything estimated and to send no foods from your library.",
    },
  },
  libraryCount_one: "+ {{count}} food from your library",
  libraryCount_other: "+ {{count}} foods from your library",
} as const;
