import { type BasketItemArgs, buildBasketArgsFromMacros } from "@/diet/basket/basketArgs";
import { dietItemValues } from "./dietItemValues";
import type { ResolvedDietItem } from "./resolveDietItem";

/** What puts a proposed food into the basket. A dish keeps its link and its own tag. */
export function dietItemBasketArgs(resolved: ResolvedDietItem): BasketItemArgs {
  const { source, tagId } = resolved;
  const { name, grams, ...totals } = dietItemValues(resolved);
  const dish = source.kind === "dish" ? source.dish : null;
  return buildBasketArgsFromMacros({
    food_name: name,
    quantity: grams,
    totals,
    tag_id: tagId ?? dish?.default_tag_id ?? null,
    dish_id: dish?.id,
  });
}
