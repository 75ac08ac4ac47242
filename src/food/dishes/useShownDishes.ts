import { useMemo } from "react";
import type { DishSummary } from "@/db/tables/dishes";
import type { MealTag } from "@/db/tables/mealTags";
import type { DraftSummary } from "@/food/drafts/summarizeDraft";
import type { useDrafts } from "@/food/drafts/useDrafts";
import { matchesQuery } from "@/food/filters/listFilters";
import { type DishFilters, useDishFilterStore } from "@/food/filters/useDishFilterStore";
import { arrangeDishes } from "./arrangeDishes";
import type { SearchableDish } from "./getSearchableDishes";

/** A dish that was never saved, or a saved one. */
export type DishListRow =
  | { id: string; draft: DraftSummary }
  | { id: string; dish: DishSummary; tag: MealTag | undefined; hasDraft: boolean };

/** The rows of the list as it is filtered and sorted now; the new dishes come first. */
export function useShownDishes(
  dishes: readonly SearchableDish[] | undefined,
  { newDrafts, editTargetIds }: Pick<ReturnType<typeof useDrafts>, "newDrafts" | "editTargetIds">,
  tags: readonly MealTag[],
): DishListRow[] {
  const filters = useDishFilterStore((state) => state.filters);
  return useMemo(() => {
    const tagsById = new Map(tags.map((tag) => [tag.id, tag]));
    const context = { tags: tagsById, editedIds: editTargetIds };
    return [
      ...newDrafts
        .filter((draft) => isDraftShown(draft, filters))
        .map((draft) => ({ id: draft.id, draft })),
      ...arrangeDishes(dishes ?? [], filters, context).map((dish) => ({
        id: dish.id,
        dish,
        tag: tagsById.get(dish.default_tag_id ?? ""),
        hasDraft: editTargetIds.has(dish.id),
      })),
    ];
  }, [dishes, newDrafts, editTargetIds, tags, filters]);
}

/** A new dish has no day yet, and its tag may still change. */
function isDraftShown({ name }: DraftSummary, filters: DishFilters): boolean {
  const { query, tagIds, dateFrom, dateTo } = filters;
  return tagIds.length === 0 && !dateFrom && !dateTo && matchesQuery(name, undefined, query);
}
