export const logDish = {
  title: "Log Dish",
  updateInLog: "Update in the log",
  chooseDish: "Choose a dish",
  noDishes: "No dishes yet",
  logButton: "Log dish",
  enterValidWeights: "Enter at least one valid weight",
  share: "Share dish",
  moreActions: "More actions",
  tapToExcludeIngredient: "Tap to exclude · swipe left to use as food",
  tapToIncludeIngredient: "Tap to include · swipe left to use as food",
  useAsFood: "Use as food",
  swipeHint: {
    title: "Swipe an ingredient",
    body: "Every ingredient row can be swiped left. Swipe it to use that ingredient as a standalone food entry.",
  },
} as const;
