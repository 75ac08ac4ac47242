import { createListFilterStore } from "./createListFilterStore";

export const useDishFilterStore = createListFilterStore({
  searchPlaceholderKey: "dishes.searchPlaceholder",
  sortOptions: [
    { value: "newest", labelKey: "dishes.filter.sortNewest" },
    { value: "tag", labelKey: "dishes.filter.sortTag" },
    { value: "kcal", labelKey: "dishes.filter.sortKcal" },
  ],
  defaultDir: (sortKey) => (sortKey === "tag" ? "asc" : "desc"),
  tags: true,
  dates: { labelKey: "dishes.filter.created" },
  draftsOnly: { labelKey: "dishes.filter.draftsOnly" },
});

export type DishFilters = ReturnType<typeof useDishFilterStore.getState>["filters"];
