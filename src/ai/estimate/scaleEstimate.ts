import type { DishEstimate, EstimateAmounts, FoodEstimate } from "@/records/estimate.types";
import { scaleTotals } from "@/records/totals";
import { sumIngredients } from "./sumIngredients";

/** The same food, but so much of it. Without a weight it stays as it is. */
export function withFoodGrams(food: FoodEstimate, grams: number): FoodEstimate {
  return canScale(food, grams) ? withGrams(food, grams) : food;
}

export function withIngredientGrams(
  dish: DishEstimate,
  index: number,
  grams: number,
): DishEstimate {
  const changed = dish.ingredients[index];
  if (!changed || !canScale(changed, grams)) return dish;
  const ingredients = dish.ingredients.map((food) =>
    food === changed ? withGrams(food, grams) : food,
  );
  return {
    ...dish,
    ingredients,
    totals: sumIngredients(ingredients),
    // The total that was stated is no longer that of this dish.
    warnings: dish.warnings.filter((warning) => warning !== "dishTotals"),
  };
}

function canScale(food: EstimateAmounts, grams: number): boolean {
  return grams > 0 && food.grams > 0;
}

function withGrams<Food extends EstimateAmounts>(food: Food, grams: number): Food {
  return { ...food, ...scaleTotals(food, grams / food.grams), grams };
}
