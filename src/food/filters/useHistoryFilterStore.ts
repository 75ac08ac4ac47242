import { createListFilterStore } from "./createListFilterStore";

export const useHistoryFilterStore = createListFilterStore({
  searchPlaceholderKey: "history.searchPlaceholder",
  sortOptions: [
    { value: "order", labelKey: "history.filter.sortOrder" },
    { value: "kcal", labelKey: "history.filter.sortKcal" },
    { value: "name", labelKey: "history.filter.sortName" },
  ],
  defaultDir: (sortKey) => (sortKey === "kcal" ? "desc" : "asc"),
  tags: true,
  dates: { labelKey: "history.filter.date" },
});
