import type { ListFilters } from "./createListFilterStore";

/** How many filters narrow a list. The sorting never counts. */
function countActiveFilters(filters: ListFilters): number {
  const { query, tagIds, dateFrom, dateTo, draftsOnly, duplicatesOnly } = filters;
  return [
    query.trim() !== "",
    tagIds.length > 0,
    dateFrom !== "" || dateTo !== "",
    draftsOnly,
    duplicatesOnly,
  ].filter(Boolean).length;
}

/** `useDishFilterStore(selectActiveFilterCount)` */
export function selectActiveFilterCount({ filters }: { filters: ListFilters }): number {
  return countActiveFilters(filters);
}
