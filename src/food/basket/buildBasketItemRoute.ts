import type { BasketItem } from "@/db/tables/basketItems";
import { addEntryRoute } from "@/food/editors/addEntryRoute";
import { buildRoute } from "@/values/buildRoute";

/** Opens the editor of an item, or of the dish that it stands for. */
export function buildBasketItemRoute(item: BasketItem): string {
  const { id, dish_id, tag_id } = item;
  if (dish_id) return buildRoute("/add-dish", { id: dish_id });
  return addEntryRoute(item, { simId: id, tag: tag_id });
}
