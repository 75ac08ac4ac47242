import type { MealTag } from "@/db/tables/mealTags";
import type { ShownEntry } from "@/today/figures/useShownDay";

/** In the order of the tags; last comes what has none, or one that was deleted. */
export function sortByMeal(entries: readonly ShownEntry[], tags: readonly MealTag[]): ShownEntry[] {
  const places = new Map(tags.map(({ id }, index) => [id, index]));
  const placeOf = ({ tag_id }: ShownEntry) => places.get(tag_id ?? "") ?? tags.length;
  return [...entries].sort((a, b) => placeOf(a) - placeOf(b));
}
