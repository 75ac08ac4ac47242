import type { DishDraftPayload } from "@/food/drafts/draftPayloads";
import type { IngredientRow } from "@/records/ingredientRows";
import type { DishStart } from "./dishStart";

/**
 * An older draft of a stored dish, with the foods that the form was opened to add: the user goes on
 * with both. What the draft has from an earlier opening isn't added again.
 */
export function joinDraft(
  draft: DishDraftPayload,
  { values, savedDish }: Pick<DishStart, "values" | "savedDish">,
): DishDraftPayload {
  if (!savedDish) return draft;
  const storedIds = savedDish.ingredients.map(({ tempId }) => tempId);
  const isAdded = ({ tempId }: IngredientRow) => !storedIds.includes(tempId);
  const known = draft.ingredients.filter(isAdded).map(describe);
  const added = values.ingredients.filter(isAdded).filter((row) => !known.includes(describe(row)));
  if (added.length === 0) return draft;
  return { ...draft, ingredients: [...draft.ingredients, ...added] };
}

function describe({ tempId, ...food }: IngredientRow): string {
  return JSON.stringify(food);
}
