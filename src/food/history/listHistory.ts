import type { FoodHistoryEntry } from "@/db/tables/entries";
import { matchesQuery, matchesTagFilter } from "@/food/filters/listFilters";
import type { useHistoryFilterStore } from "@/food/filters/useHistoryFilterStore";
import type { FoodHistoryGroup } from "./useFoodHistory";

export type HistoryFilters = ReturnType<typeof useHistoryFilterStore.getState>["filters"];

export type HistoryListItem =
  { type: "header"; date: string } | { type: "entry"; entry: FoodHistoryEntry };

/** The days that the filters let through, each with its food in the order that they say. */
export function listHistory(
  groups: readonly FoodHistoryGroup[],
  filters: HistoryFilters,
  /** The live meal tags by their ids. */
  tags: ReadonlyMap<string, unknown>,
  language: string,
): HistoryListItem[] {
  const { query, tagIds, dateFrom, dateTo } = filters;
  const sort = buildSort(filters, language);
  const items: HistoryListItem[] = [];
  for (const { date, entries } of groups) {
    if (date < dateFrom || (dateTo && date > dateTo)) continue;
    const shown = entries.filter(
      ({ food_name, tag_id }) =>
        matchesQuery(food_name, undefined, query) && matchesTagFilter(tag_id, tagIds, tags),
    );
    if (shown.length === 0) continue;
    items.push({ type: "header", date });
    for (const entry of sort(shown)) items.push({ type: "entry", entry });
  }
  return items;
}

type Sort = (entries: FoodHistoryEntry[]) => FoodHistoryEntry[];

function buildSort({ sortKey, sortDir }: HistoryFilters, language: string): Sort {
  const factor = sortDir === "desc" ? -1 : 1;
  const { compare } = new Intl.Collator(language);
  switch (sortKey) {
    case "order":
      return (entries) => (sortDir === "desc" ? entries.reverse() : entries);
    case "kcal":
      return (entries) => entries.sort((a, b) => factor * (a.kcal - b.kcal));
    case "name":
      return (entries) => entries.sort((a, b) => factor * compare(a.food_name, b.food_name));
  }
}
