import type { FoodSuggestion } from "@/db/tables/foodSuggestions";
import { generateEntryName } from "@/food/editors/generateEntryName";
import { fieldText } from "@/food/portion/macroFields";
import { type MappedFood, statedKcal } from "@/food/scanner/mappedFood";
import type { AiEstimate, EstimateAmounts } from "@/records/estimate.types";
import { ingredientPieces } from "@/records/ingredientPieces";
import type { IngredientRow } from "@/records/ingredientRows";
import { mapPer100Columns, mapTotals, toPer100Columns } from "@/records/totals";
import { newId } from "@/values/newId";
import { fmt1, roundClean } from "@/values/numbers";

/** A food that the user names and describes. The code is one that found no product. */
export function customIngredient(name: string, barcode: string | null): IngredientRow {
  return newIngredient({ food_name: name }, barcode);
}

/** A dish is no product and takes no code. */
export function suggestedIngredient(food: FoodSuggestion, barcode: string | null): IngredientRow {
  const values = mapPer100Columns((amount) => shortText(food[amount]));
  const weight = food.last_weight ? fieldText(food.last_weight) : "";
  return newIngredient(
    { food_name: food.food_name, weight, ...values },
    food.dish_id ? null : barcode,
  );
}

export function scannedIngredient(food: MappedFood): IngredientRow {
  return newIngredient(
    {
      // Without one it would count in the dish's totals, but could not be saved with it.
      food_name: food.name.trim() || generateEntryName(),
      weight: food.servingWeight ? fieldText(food.servingWeight) : "",
      ...toPer100Columns(mapTotals({ ...food, kcal: statedKcal(food) }, shortText)),
    },
    food.barcode,
  );
}

/** As precise as dishes store them: the library also has numbers such as 16.666666666666668. */
function shortText(per100: number): string {
  return String(fmt1(per100));
}

/** The code is that of a food whose label was photographed. */
export function estimatedIngredients(
  estimate: AiEstimate,
  barcode: string | null,
): IngredientRow[] {
  if (estimate.type === "food") return [estimatedIngredient(estimate, 1, barcode)];
  return estimate.ingredients.map((food) => estimatedIngredient(food, ingredientPieces(food)));
}

function estimatedIngredient(
  food: EstimateAmounts & { name: string },
  pieces: number,
  barcode?: string | null,
): IngredientRow {
  const inOnePiece = (total: number) => String(roundClean(total / pieces));
  return newIngredient(
    {
      food_name: food.name,
      weight: inOnePiece(food.grams),
      ...toPer100Columns(mapTotals(food, inOnePiece)),
      macroMode: "portion",
      pieces: String(pieces),
    },
    barcode,
  );
}

function newIngredient(row: Partial<IngredientRow>, barcode?: string | null): IngredientRow {
  return {
    tempId: newId(),
    food_name: "",
    weight: "",
    ...mapPer100Columns(() => ""),
    macroMode: "per100",
    pieces: "1",
    ...row,
    ...(barcode && { barcode }),
  };
}
