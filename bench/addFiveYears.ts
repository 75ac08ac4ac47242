import {
  insertDishIngredientRows,
  insertDishRows,
  insertEntryRows,
  insertFoodLibraryRows,
  insertWeightEntryRows,
} from "@/db/rows/insertRows";
import type { Database } from "@/platform/database/database.types";
import { nowIso, shiftDay } from "@/values/dates";

const kinds = `Baked Cold Cooked Creamy Crisp Dried Fresh Fried Green Grilled Hot Light Mashed Mixed
  Pickled Plain Raw Red Ripe Roast Salted Smoked Soft Sour Spicy Steamed Sweet Toasted Warm White`;
const things = `apple bacon banana barley bean beef beet bread broccoli butter cabbage carrot cheese
  chicken corn cream cucumber egg fig fish garlic grape ham honey kale leek lemon lentil milk
  mushroom nut oats olive onion pasta pea peach pear pepper plum pork potato rice salmon soup
  spinach tofu tomato tuna yoghurt`;
const words = (text: string) => text.split(/\s+/);
const foodNames = words(kinds).flatMap((kind) => words(things).map((thing) => `${kind} ${thing}`));

const tagIds = ["default-breakfast", "default-lunch", "default-dinner", null];
const per100 = { kcal_per_100: 130, protein_per_100: 7.5, fat_per_100: 3.1, carbs_per_100: 21.4 };
const amounts = { quantity: 150, kcal: 195, protein_g: 11.3, fat_g: 4.7, carbs_g: 32.1 };

/** Makes up a log that ends today: 1,500 foods, 20,000 entries, 300 dishes and 1,000 weights. */
export function addFiveYears(db: Database, today: string): Promise<void> {
  const created_at = nowIso();
  return db.transaction(async (tx) => {
    await insertFoodLibraryRows(
      tx,
      foodNames.map((name) => ({ id: name, name, ...per100, source: "user", created_at })),
    );
    await insertEntryRows(
      tx,
      listOf(20_000, (n) => ({
        id: `entry-${n}`,
        // Steps through all foods without following their order.
        food_name: pick(foodNames, n * 7),
        date: shiftDay(today, Math.floor(n / 11) - 1818),
        ...amounts,
        entry_type: n % 20 === 0 ? "activity" : "food",
        source: "manual",
        tag_id: pick(tagIds, n),
        logged_at: created_at,
      })),
    );
    await insertDishRows(
      tx,
      listOf(300, (n) => ({ id: `dish-${n}`, name: `Stew ${n}`, created_at })),
    );
    await insertDishIngredientRows(
      tx,
      listOf(2000, (n) => ({
        id: `dish-${n % 300}-ing-${Math.floor(n / 300)}`,
        dish_id: `dish-${n % 300}`,
        food_name: pick(foodNames, n),
        weight: 80,
        ...per100,
        sort_order: Math.floor(n / 300),
      })),
    );
    await insertWeightEntryRows(
      tx,
      listOf(1000, (n) => ({
        id: `weight-${n}`,
        date: shiftDay(today, n - 999),
        weight_kg: 70,
        created_at,
      })),
    );
  });
}

function listOf<Item>(length: number, make: (n: number) => Item): Item[] {
  return Array.from({ length }, (_, n) => make(n));
}

function pick<Item>(items: readonly Item[], n: number): Item {
  return items[n % items.length] as Item;
}
