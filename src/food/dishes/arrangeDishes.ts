import type { DishSummary } from "@/db/tables/dishes";
import { matchesQuery, matchesTagFilter } from "@/food/filters/listFilters";
import type { DishFilters } from "@/food/filters/useDishFilterStore";
import { toLocalISO } from "@/values/dates";
import type { SearchableDish } from "./getSearchableDishes";

interface DishContext {
  /** The live meal tags by their ids. */
  tags: ReadonlyMap<string, { name: string }>;
  /** The dishes with unsaved edits. */
  editedIds: ReadonlySet<string>;
}

/** The dishes that the filters let through, in their order. */
export function arrangeDishes(
  dishes: readonly SearchableDish[],
  filters: DishFilters,
  { tags, editedIds }: DishContext,
): DishSummary[] {
  const { query, tagIds, draftsOnly } = filters;
  return dishes
    .filter(
      ({ dish, ingredients }) =>
        (!draftsOnly || editedIds.has(dish.id)) &&
        matchesQuery(dish.name, ingredients, query) &&
        matchesTagFilter(dish.default_tag_id, tagIds, tags) &&
        isCreatedWithin(dish, filters),
    )
    .map(({ dish }) => dish)
    .sort(buildComparison(filters, tags));
}

function isCreatedWithin({ created_at }: DishSummary, { dateFrom, dateTo }: DishFilters): boolean {
  if (!dateFrom && !dateTo) return true;
  const date = toLocalISO(new Date(created_at));
  return date >= dateFrom && (!dateTo || date <= dateTo);
}

type Comparison = (a: DishSummary, b: DishSummary) => number;

function buildComparison({ sortKey, sortDir }: DishFilters, tags: DishContext["tags"]): Comparison {
  const factor = sortDir === "desc" ? -1 : 1;
  const tagNameOf = ({ default_tag_id }: DishSummary) =>
    tags.get(default_tag_id ?? "")?.name.toLowerCase();
  switch (sortKey) {
    case "newest":
      return (a, b) => factor * compareTexts(a.created_at, b.created_at);
    case "kcal":
      return (a, b) => factor * (a.kcal - b.kcal);
    case "tag":
      // Dishes without a tag come last, and those of one tag by their names, whatever the direction.
      return (a, b) => {
        const [tagA, tagB] = [tagNameOf(a), tagNameOf(b)];
        if (tagA === tagB) return a.name.localeCompare(b.name);
        if (tagA === undefined) return 1;
        if (tagB === undefined) return -1;
        return factor * tagA.localeCompare(tagB);
      };
  }
}

function compareTexts(a: string, b: string): number {
  return a < b ? -1 : Number(a > b);
}
