/*
 * Turns the ids in a proposed item into the rows they stand for, using the maps and the tag set
 * that came with the proposal. An item without a match counts as external, so resolving has no
 * failure case.
 */
import type { DishSummary } from "@/db/tables/dishes";
import type { FoodLibraryRow } from "@/records/rows.types";
import type { DietItem } from "./validateDietResponse";

/** What an answer's ids stand for: all that the AI was offered. */
export interface DietSources {
  foods: ReadonlyMap<string, FoodLibraryRow>;
  dishes: ReadonlyMap<string, DishSummary>;
  tagIds: ReadonlySet<string>;
}

export interface ResolvedDietItem {
  item: DietItem;
  source:
    | { kind: "food"; food: FoodLibraryRow }
    | { kind: "dish"; dish: DishSummary }
    | { kind: "external" };
  /**
   * Null when the AI gave no tag or one that wasn't offered.
   */
  tagId: string | null;
}

export function resolveDietItem(item: DietItem, sources: DietSources): ResolvedDietItem {
  const { mealTagId } = item;
  return {
    item,
    source: findSource(item, sources),
    tagId: mealTagId && sources.tagIds.has(mealTagId) ? mealTagId : null,
  };
}

function findSource(
  { libraryId }: DietItem,
  { foods, dishes }: DietSources,
): ResolvedDietItem["source"] {
  // Foods come first, so an id found in both maps means the food.
  const food = libraryId && foods.get(libraryId);
  if (food) return { kind: "food", food };
  const dish = libraryId && dishes.get(libraryId);
  return dish ? { kind: "dish", dish } : { kind: "external" };
}
