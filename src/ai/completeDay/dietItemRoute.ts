import { buildFoodEntryUrl } from "@/ai/estimate/buildFoodEntryUrl";
import { toPer100Values } from "@/records/totals";
import { buildRoute } from "@/values/buildRoute";
import { dietItemValues } from "./dietItemValues";
import type { ResolvedDietItem } from "./resolveDietItem";

/** Opens a proposed food where it can be logged. */
export function dietItemRoute(resolved: ResolvedDietItem): string {
  const { item, source, tagId } = resolved;
  if (source.kind === "dish") return buildRoute("/log-dish", { dishId: source.dish.id });
  if (source.kind === "external") {
    return buildFoodEntryUrl({ ...dietItemValues(resolved), pieces: 1 }, { tag: tagId });
  }
  const { food } = source;
  return buildRoute("/add-entry", {
    food: food.name,
    weight: item.grams,
    mode: "per100",
    ...toPer100Values(food),
    fromSuggestion: 1,
    tag: tagId,
  });
}
