export const pasteEstimate = {
  intro:
    "Paste a Fenmora import code from an AI chat, or a shared Fenmora link. Fenmora decodes it and shows you the estimate — then log it straight away, or open a pre-filled form to edit it first.",
  inputLabel: "Fenmora code or link",
  inputPlaceholder: "fenmora1:... / fenmora://import?...",
  codePlaceholder: "fenmora1:...",
  logEntry: "Log entry",
  moreActions: "More actions",
  continue: "Continue",
  reviewTitle: "",
  portionLabel: "",
  tapToAdjustWeight: "Tap to adjust weight",
  weightSheetTitle: "Adjust weight",
  ingredientsLabel: "Ingredients ({{count}})",
  disclaimer:
    "These values are AI estimates and can be wrong. Check them against a label or a trusted source before saving.",
  confirm: "Continue to form",
  createDish: "Create dish form",
  addToExistingDish: "Add to existing dish",
  addToLibrary: "Add to library",
  addToDishes: "Save to dishes",
  dishNameSuffix: "-dish",
  editPaste: "",
  share: "Share estimate",
  dishPickerTitle: "Add to which dish?",
  dishPickerSearchPlaceholder: "",
  dishPickerEmpty: "No dishes found.",
  dishPickerKcal: "{{kcal}} kcal",
  dishPickerMatchedIngredient: "Contains: {{ingredient}}",
  warning: {
    atwater: "",
    dishTotals: "",
  },
  error: {
    empty: "",
    noPrefix:
      'That doesn\'t contain a Fenmora import code. In the AI chat, reply with: "convert the macros above into a Fenmora import code", then paste what it gives you.',
    badBase64:
      "The import code looks corrupted. Copy it again from the AI chat and make sure you got the whole line.",
    badJson:
      'The import code couldn\'t be read. In the AI chat, reply with: "convert the macros above into a Fenmora import code", then paste the new code.',
    notObject:
      "This import code isn't in the expected format. Ask the AI to generate a new Fenmora import code.",
    versionMismatch:
      "This import code is from a different version of Fenmora and can't be read. Ask the AI to generate a new one.",
    badType:
      "This import code has an unknown item type. Ask the AI to generate a new Fenmora import code.",
    emptyName:
      "This import code is missing a name. Ask the AI to generate a new Fenmora import code.",
    badNumbers:
      "Some of the calorie or macro values in this import code are missing or invalid. Ask the AI to generate a new one.",
    nonPositiveGrams:
      "The weight in this import code has to be greater than zero. Ask the AI to generate a new one.",
    noIngredients: "This dish import code has no ingredients. Ask the AI to generate a new one.",
    badIngredient:
      "One of the ingredients in this import code has missing or invalid values. Ask the AI to generate a new one.",
    implausible:
      "The values in this import code don't look physically possible for the given weight. Ask the AI to check its numbers and generate a new code.",
    saveFailed: "Couldn't save this estimate. Please try again.",
  },
  helpSheetTitle: "",
  help: {
    whatIsThis: {
      title: "",
      body: "",
    },
    howToGet: {
      title: "",
      body: "",
    },
    setupAssistant: {
      title: "",
      body: "",
    },
    accuracy: {
      title: "",
      body: "",
    },
  },
};
