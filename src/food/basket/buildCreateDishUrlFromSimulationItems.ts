import type { BasketItem } from "@/db/tables/basketItems";
import type { FromEntriesRow } from "@/food/ingredients/parseFromEntriesParam";
import { roundClean } from "@/records/ingredientRows";
import { buildRoute } from "@/values/buildRoute";
import { fmt1 } from "@/values/numbers";

/** Opens a new dish with the active items as its ingredients; null when there are none. */
export function buildCreateDishUrlFromSimulationItems(items: readonly BasketItem[]): string | null {
  const active = items.filter((item) => item.active);
  if (active.length === 0) return null;
  return buildRoute("/add-dish", {
    fromEntries: JSON.stringify(active.map(toIngredient)),
    tag: mostCommonTagId(active),
    fromSimulation: 1,
  });
}

function toIngredient(item: BasketItem): FromEntriesRow {
  const weight = item.quantity > 0 ? item.quantity : 100;
  const per100 = (amount: number) => fmt1((amount * 100) / weight);
  return {
    food_name: item.food_name,
    weight: roundClean(weight),
    kcal_per_100: per100(item.kcal),
    protein_per_100: per100(item.protein_g),
    fat_per_100: per100(item.fat_g),
    carbs_per_100: per100(item.carbs_g),
    fiber_per_100: per100(item.fiber_g),
  };
}

/** Of equally common tags the first one. */
function mostCommonTagId(items: readonly BasketItem[]): string | null {
  const counts = new Map<string, number>();
  for (const { tag_id } of items) {
    if (tag_id) counts.set(tag_id, (counts.get(tag_id) ?? 0) + 1);
  }
  const highest = Math.max(...counts.values());
  for (const [tagId, count] of counts) if (count === highest) return tagId;
  return null;
}
