import { sumIngredients } from "@/ai/estimate/sumIngredients";
import type { ImportPayload } from "@/cloud/share/importPayload.types";
import type {
  AiEstimate,
  DishEstimate,
  EstimateIngredient,
  FoodEstimate,
} from "@/records/estimate.types";
import { portionOf, toPer100Values, toTotals } from "@/records/totals";

export interface ImportedEstimate {
  estimate: AiEstimate;
  /** A link that somebody shared, or a code that an AI chat has written. */
  source: "link" | "code";
}

type Shared<Type extends ImportPayload["type"]> = Extract<ImportPayload, { type: Type }>;

/** Null for a basket, which is no estimate, and for no payload. */
export function toLinkEstimate(payload: ImportPayload | null): ImportedEstimate | null {
  if (payload?.type === "entry") {
    return { estimate: sharedEntryToFoodEstimate(payload), source: "link" };
  }
  if (payload?.type === "dish") {
    return { estimate: sharedDishToDishEstimate(payload), source: "link" };
  }
  return null;
}

function sharedEntryToFoodEstimate(entry: Shared<"entry">): FoodEstimate {
  const { food_name, quantity, pieces, barcode } = entry;
  return {
    type: "food",
    name: food_name,
    grams: quantity,
    ...toTotals(entry),
    pieces,
    ...(barcode && { barcode }),
    warnings: [],
  };
}

function sharedDishToDishEstimate({ name, ingredients }: Shared<"dish">): DishEstimate {
  const foods = ingredients.map(toEstimateIngredient);
  return { type: "dish", name, ingredients: foods, totals: sumIngredients(foods), warnings: [] };
}

function toEstimateIngredient(
  ingredient: Shared<"dish">["ingredients"][number],
): EstimateIngredient {
  const { food_name, weight, pieces, barcode } = ingredient;
  return {
    name: food_name,
    grams: weight,
    ...portionOf(weight, toPer100Values(ingredient)),
    ...(pieces > 1 && { pieces }),
    ...(barcode && { barcode }),
  };
}
