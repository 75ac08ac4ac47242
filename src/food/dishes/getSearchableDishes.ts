import { type DishSummary, getDishes, getDishIngredientNames } from "@/db/tables/dishes";
import { groupIngredientNames } from "@/food/filters/listFilters";
import type { Database } from "@/platform/database/database.types";

/** A dish that is also found by the names of its ingredients. */
export interface SearchableDish {
  dish: DishSummary;
  ingredients: readonly string[];
}

/** The newest first. */
export async function getSearchableDishes(db: Database): Promise<SearchableDish[]> {
  const [dishes, names] = await Promise.all([getDishes(db), getDishIngredientNames(db)]);
  const namesByDish = groupIngredientNames(names);
  return dishes.map((dish) => ({ dish, ingredients: namesByDish.get(dish.id) ?? [] }));
}
