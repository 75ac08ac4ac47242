import type { FoodValues } from "./rows.types";

/** The columns that say what 100 g of a food contain. */
export const FOOD_VALUES = [
  "kcal_per_100",
  "protein_per_100",
  "fat_per_100",
  "carbs_per_100",
  "fiber_per_100",
] as const satisfies (keyof FoodValues)[];

/** One value for each of the columns: `mapFoodValues((column) => fmt1(food[column]))`. */
export function mapFoodValues<Value>(
  getValue: (column: keyof FoodValues) => Value,
): Record<keyof FoodValues, Value> {
  return Object.fromEntries(FOOD_VALUES.map((column) => [column, getValue(column)])) as Record<
    keyof FoodValues,
    Value
  >;
}
