import type { ParseKeys } from "i18next";
import { create } from "zustand";
import { NO_TAG_ID } from "@/values/noTagId";

/** What a list can be searched, narrowed and sorted by. */
export interface ListFilterConfig<SortKey extends string> {
  searchPlaceholderKey: ParseKeys;
  /** The first one is how the list is sorted at first. */
  sortOptions: readonly [SortOption<SortKey>, ...SortOption<SortKey>[]];
  defaultDir: (sortKey: SortKey) => SortDir;
  /** Whether meal tags narrow the list. */
  tags?: boolean;
  /** The label of each further filter that the list has. */
  dates?: { labelKey: ParseKeys };
  draftsOnly?: { labelKey: ParseKeys };
  duplicatesOnly?: { labelKey: ParseKeys };
}

interface SortOption<SortKey> {
  value: SortKey;
  labelKey: ParseKeys;
}

type SortDir = "asc" | "desc";

export interface ListFilters<SortKey extends string = string> {
  /** As typed. */
  query: string;
  /** None lets every row through; `NO_TAG_ID` stands for rows without a tag. */
  tagIds: readonly string[];
  /** Both days belong to the range. Empty leaves that side open. */
  dateFrom: string;
  dateTo: string;
  draftsOnly: boolean;
  duplicatesOnly: boolean;
  sortKey: SortKey;
  sortDir: SortDir;
}

interface ListFilterState<SortKey extends string> {
  sheetOpen: boolean;
  /** The same object until other filters are applied. */
  filters: ListFilters<SortKey>;
  openSheet(): void;
  closeSheet(): void;
  apply(filters: ListFilters<SortKey>): void;
  /** Drafts are no duplicates, so they no longer have the list for themselves. */
  showDuplicatesOnly(): void;
  /** Unselects the other tags, since nobody can unselect one that is deleted. */
  keepOnlyTags(tagIds: readonly string[]): void;
  clear(): void;
}

export type ListFilterStore<SortKey extends string = string> = ReturnType<
  typeof createListFilterStore<SortKey>
>;

/** Keeps how a list is filtered and sorted until the app ends. */
export function createListFilterStore<SortKey extends string>(config: ListFilterConfig<SortKey>) {
  const defaults = defaultFilters(config);
  const useStore = create<ListFilterState<SortKey>>((set) => ({
    sheetOpen: false,
    filters: defaults,
    openSheet: () => set({ sheetOpen: true }),
    closeSheet: () => set({ sheetOpen: false }),
    apply: (filters) => set({ filters, sheetOpen: false }),
    showDuplicatesOnly: () =>
      set(({ filters }) => ({ filters: { ...filters, draftsOnly: false, duplicatesOnly: true } })),
    keepOnlyTags: (keptIds) =>
      set((state) => {
        const { tagIds } = state.filters;
        const kept = tagIds.filter((id) => id === NO_TAG_ID || keptIds.includes(id));
        if (kept.length === tagIds.length) return state;
        return { filters: { ...state.filters, tagIds: kept } };
      }),
    clear: () => set({ filters: defaults, sheetOpen: false }),
  }));
  return Object.assign(useStore, { config });
}

function defaultFilters<SortKey extends string>({
  sortOptions: [{ value: sortKey }],
  defaultDir,
}: ListFilterConfig<SortKey>): ListFilters<SortKey> {
  return {
    query: "",
    tagIds: [],
    dateFrom: "",
    dateTo: "",
    draftsOnly: false,
    duplicatesOnly: false,
    sortKey,
    sortDir: defaultDir(sortKey),
  };
}
