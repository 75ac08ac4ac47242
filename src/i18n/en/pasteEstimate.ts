export const pasteEstimate = {
  intro:
    "Paste a Fenmora import code from an AI chat, or a shared Fenmora link. Fenmora decodes it and shows you the estimate — then log it straight away, or open a pre-filled form to edit it first.",
  inputLabel: "Fenmora code or link",
  inputPlaceholder: "fenmora1:... / fenmora://import?...",
  codePlaceholder: "fenmora1:...",
  logEntry: "Log entry",
  moreActions: "More actions",
  continue: "Continue",
  reviewTitle: "Check the estimate",
  portionLabel: "Portion: {{grams}} g",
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
  editPaste: "Edit code",
  share: "Share estimate",
  dishPickerTitle: "Add to which dish?",
  dishPickerSearchPlaceholder: "Search dishes or ingredients",
  dishPickerEmpty: "No dishes found.",
  dishPickerKcal: "{{kcal}} kcal",
  dishPickerMatchedIngredient: "Contains: {{ingredient}}",
  warning: {
    atwater:
      "The calories don't quite line up with the fat, carbs and protein. The numbers were kept exactly as the AI gave them — double-check them.",
    dishTotals:
      "The AI's overall total didn't match the sum of the ingredients. Fenmora uses the ingredient sum.",
  },
  error: {
    empty: "Paste the Fenmora import code first.",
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
  helpSheetTitle: "About importing",
  help: {
    whatIsThis: {
      title: "What can I paste here?",
      body: "A Fenmora import code or a link that someone shared from Fenmora. The code is a line of text that starts with fenmora1: and holds the calories and macros of a food or dish. You see what's in it before anything is saved.",
    },
    howToGet: {
      title: "How do I get a code?",
      body: 'Describe your meal in an AI chat that knows the format (see below). Then reply: "convert the macros above into a Fenmora import code". Copy the whole line that starts with fenmora1: and paste it here.',
    },
    setupAssistant: {
      title: "Setting up your AI chat",
      body: 'Give the AI chat these instructions once, or save them in its settings:\nA Fenmora import code is one line: fenmora1: followed by this JSON, encoded as Base64url: {"fenmora":1,"type":"food","name":"Apple","grams":150,"kcal":80,"protein":0,"fat":0,"carbs":18,"fiber":4}. All values are totals for the given grams, and carbs don\'t include fiber. For a dish, write "type":"dish", "name" and a list "ingredients" instead, where each ingredient has its own name, grams, kcal, protein, fat, carbs and fiber.',
    },
    accuracy: {
      title: "How accurate is it?",
      body: "Values from an AI chat are estimates and can be wrong. Fenmora refuses impossible numbers and warns you about doubtful ones, but it can't tell whether the rest is right. Check them against a label before you save.",
    },
  },
} as const;
