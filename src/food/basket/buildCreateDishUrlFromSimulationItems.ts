import type { BasketItem } from "@/db/tables/basketItems";
import type { FromEntriesRow } from "@/food/ingredients/parseFromEntriesParam";
import { mapTotals, toPer100Columns, toTotals } from "@/records/totals";
import { buildRoute } from "@/values/buildRoute";
import { fmt1, roundClean } from "@/values/numbers";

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
    ...toPer100Columns(mapTotals(toTotals(item), per100)),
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
