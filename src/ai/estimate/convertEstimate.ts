import type { AiEstimate, DishEstimate, FoodEstimate } from "@/records/estimate.types";
import { ingredientPieces } from "@/records/ingredientPieces";
import type { DishIngredientPayload } from "@/records/ingredientRows";
import { per100Of, toPer100Columns } from "@/records/totals";

/** A dish with the food as its only ingredient. */
export function foodEstimateToDishEstimate(food: FoodEstimate, name = food.name): DishEstimate {
  const { grams, kcal, protein, fat, carbs, fiber, warnings } = food;
  const totals = { grams, kcal, protein, fat, carbs, fiber };
  return {
    type: "dish",
    name,
    ingredients: [{ name: food.name, ...totals }],
    totals,
    warnings,
  };
}

/** A dish of one ingredient is that food. */
export function dishToFoodIfSingle(estimate: AiEstimate): AiEstimate {
  if (estimate.type === "food") return estimate;
  const [food, ...others] = estimate.ingredients;
  if (!food || others.length > 0) return estimate;
  return { ...food, type: "food", pieces: 1, warnings: estimate.warnings };
}

/** The whole dish as one food. */
export function toSingleFood(estimate: AiEstimate): FoodEstimate {
  if (estimate.type === "food") return estimate;
  const { name, totals, warnings } = estimate;
  return { type: "food", name, ...totals, pieces: 1, warnings };
}

/** As a dish stores them. */
export function dishEstimateToIngredients({ ingredients }: DishEstimate): DishIngredientPayload[] {
  return ingredients.map((food) => {
    const pieces = ingredientPieces(food);
    return {
      food_name: food.name,
      weight: food.grams,
      ...toPer100Columns(per100Of(food.grams, food)),
      macro_mode: "portion",
      pieces: pieces > 1 ? pieces : null,
      ...(food.barcode && { barcode: food.barcode }),
    };
  });
}
