import type { FoodHistoryEntry } from "@/db/entries";
import type { useHistoryFilterStore } from "@/food/filters/useHistoryFilterStore";
import { matchesQuery, matchesTagFilter } from "@/values/listFilters";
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
): HistoryListItem[] {
  const { query, tagIds, dateFrom, dateTo } = filters;
  const items: HistoryListItem[] = [];
  for (const { date, entries } of groups) {
    if (date < dateFrom || (dateTo && date > dateTo)) continue;
    const shown = entries.filter(
      ({ food_name, tag_id }) =>
        matchesQuery(food_name, undefined, query) && matchesTagFilter(tag_id, tagIds, tags),
    );
    if (shown.length === 0) continue;
    items.push({ type: "header", date });
    for (const entry of inOrder(shown, filters)) items.push({ type: "entry", entry });
  }
  return items;
}

function inOrder(entries: FoodHistoryEntry[], { sortKey, sortDir }: HistoryFilters) {
  const factor = sortDir === "desc" ? -1 : 1;
  switch (sortKey) {
    case "order":
      return sortDir === "desc" ? entries.reverse() : entries;
    case "kcal":
      return entries.sort((a, b) => factor * (a.kcal - b.kcal));
    case "name":
      return entries.sort((a, b) => factor * a.food_name.localeCompare(b.food_name));
  }
}
