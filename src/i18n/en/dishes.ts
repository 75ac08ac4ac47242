export const dishes = {
  empty: "No dishes yet",
  emptyDesc: "Create a dish to save a combination of ingredients you use regularly.",
  createDish: "Create Dish",
  filter: {
    created: "Created",
    draftsOnly: "Drafts only",
    sortNewest: "Newest",
    sortTag: "Tag",
    sortKcal: "Calories",
  },
  searchPlaceholder: "Search dishes and ingredients",
  noResults: "No dishes match your filters",
  ingredientCount_one: "{{count}} ingredient",
  ingredientCount_other: "{{count}} ingredients",
  createdOn: "Created {{date}}",
  duplicateName: "{{name}} (copy)",
  removeAll: "Remove all",
  removeAllTitle: "Remove all dishes?",
  removeAllMessage:
    "This removes every saved dish. Your logged entries and food library are not affected.",
} as const;
