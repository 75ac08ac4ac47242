import type { SharedIngredient } from "@/cloud/share/importPayload.types";
import type { DishIngredientRow } from "@/records/rows.types";
import { mapPer100Columns, type Per100Columns } from "@/records/totals";

type Ingredient = Per100Columns & Pick<DishIngredientRow, "food_name" | "weight" | "pieces">;

/** An ingredient of a shared dish, at the weight it is shared with. */
export function toSharedDishIngredient(
  ingredient: Ingredient,
  weight: number,
  barcode?: string | null,
): SharedIngredient {
  const { food_name, pieces } = ingredient;
  // The pieces were counted at the stored weight.
  const hasPieces = pieces !== null && pieces > 1 && weight === ingredient.weight;
  return {
    food_name,
    weight,
    ...mapPer100Columns((amount) => ingredient[amount]),
    ...(barcode && { barcode }),
    ...(hasPieces && { pieces }),
  };
}
