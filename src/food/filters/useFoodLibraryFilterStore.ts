import { createListFilterStore } from "./createListFilterStore";

export const useFoodLibraryFilterStore = createListFilterStore({
  searchPlaceholderKey: "foodLibrary.searchPlaceholder",
  sortOptions: [
    { value: "name", labelKey: "foodLibrary.filter.sortName" },
    { value: "kcal", labelKey: "foodLibrary.filter.sortKcal" },
  ],
  defaultDir: (sortKey) => (sortKey === "kcal" ? "desc" : "asc"),
  draftsOnly: { labelKey: "foodLibrary.filter.draftsOnly" },
  duplicatesOnly: { labelKey: "foodLibrary.filter.duplicatesOnly" },
});

export type FoodLibraryFilters = ReturnType<typeof useFoodLibraryFilterStore.getState>["filters"];
