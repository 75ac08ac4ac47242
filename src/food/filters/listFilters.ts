import { NO_TAG_ID } from "@/values/noTagId";

/** Whether the query is found in the name or in one of the extra names. */
export function matchesQuery(
  name: string,
  extraNames: readonly string[] | undefined,
  query: string,
): boolean {
  const wanted = query.trim().toLowerCase();
  if (wanted === "") return true;
  return [name, ...(extraNames ?? [])].some((text) => text.toLowerCase().includes(wanted));
}

/** A row whose tag was deleted counts as one without a tag. */
export function matchesTagFilter(
  tagId: string | null | undefined,
  selectedIds: readonly string[],
  knownTags: ReadonlyMap<string, unknown>,
): boolean {
  if (selectedIds.length === 0) return true;
  return selectedIds.includes(tagId && knownTags.has(tagId) ? tagId : NO_TAG_ID);
}

/** The names of each dish's ingredients, by the id of the dish. */
export function groupIngredientNames(
  rows: readonly { dish_id: string; food_name: string }[],
): Map<string, string[]> {
  const names = new Map<string, string[]>();
  for (const { dish_id, food_name } of rows) {
    const ofDish = names.get(dish_id);
    if (ofDish) ofDish.push(food_name);
    else names.set(dish_id, [food_name]);
  }
  return names;
}
