import type { DishSummary } from "@/db/tables/dishes";
import type { FoodLibraryRow } from "@/records/rows.types";
import { fmt1, roundWhole } from "@/values/numbers";

/** A food or a dish that the AI may choose. */
export interface DietLibraryItem {
  id: string;
  name: string;
  per100: Record<"kcal" | "fat" | "carbs" | "protein", number>;
  defaultGrams: number;
  /** A saved dish, which is eaten whole or not at all. */
  wholeOnly?: true;
}

const MAX_LIBRARY_ITEMS = 300;
/** Dishes have so many places of their own; beyond them they take what the foods leave free. */
const MAX_DISH_QUOTA = 60;

/** What was changed last comes first, since not everything fits into a prompt. */
export function buildLibraryInput(
  foods: readonly FoodLibraryRow[],
  dishes: readonly DishSummary[],
): DietLibraryItem[] {
  const filledDishes = newestFirst(
    dishes.filter(({ weight }) => weight > 0),
    (dish) => dish.created_at,
  );
  const foodPlaces = MAX_LIBRARY_ITEMS - Math.min(filledDishes.length, MAX_DISH_QUOTA);
  const keptFoods = newestFirst(foods, (food) => food.updated_at ?? food.created_at).slice(
    0,
    foodPlaces,
  );
  return [
    ...keptFoods.map(foodItem),
    ...filledDishes.slice(0, MAX_LIBRARY_ITEMS - keptFoods.length).map(dishItem),
  ];
}

function newestFirst<Row>(rows: readonly Row[], timeOf: (row: Row) => string): Row[] {
  return [...rows].sort((a, b) => {
    if (timeOf(a) === timeOf(b)) return 0;
    return timeOf(a) < timeOf(b) ? 1 : -1;
  });
}

function foodItem(food: FoodLibraryRow): DietLibraryItem {
  const { id, name, serving_weight } = food;
  return {
    id,
    name,
    per100: {
      kcal: food.kcal_per_100,
      fat: food.fat_per_100,
      carbs: food.carbs_per_100,
      protein: food.protein_per_100,
    },
    defaultGrams: serving_weight && serving_weight > 0 ? serving_weight : 100,
  };
}

function dishItem({ id, name, weight, ...totals }: DishSummary): DietLibraryItem {
  const per100 = (total: number) => fmt1((total * 100) / weight);
  return {
    id,
    name,
    per100: {
      kcal: per100(totals.kcal),
      fat: per100(totals.fat_g),
      carbs: per100(totals.carbs_g),
      protein: per100(totals.protein_g),
    },
    defaultGrams: roundWhole(weight),
    wholeOnly: true,
  };
}
