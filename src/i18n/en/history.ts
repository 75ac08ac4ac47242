export const history = {
  empty: "No food logged yet.",
  searchPlaceholder: "Search food",
  noResults: "No entries match your filters",
  removeAll: "Remove all",
  removeAllTitle: "Remove all history?",
  removeAllMessage:
    "This removes every logged food entry from your history. Dishes and your food library are not affected.",
  filter: {
    date: "Date",
    sortOrder: "Log order",
    sortKcal: "Calories",
    sortName: "Name",
  },
} as const;
