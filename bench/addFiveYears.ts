import {
  insertBasketItemRows,
  insertDailyTargetRows,
  insertDeficitPhaseRows,
  insertDishIngredientRows,
  insertDishRows,
  insertDraftRows,
  insertEntriesArchiveRows,
  insertEntryRows,
  insertEventRows,
  insertFoodLibraryRows,
  insertProfileRow,
  insertReminderRows,
  insertTrainingPlanRows,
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

const created_at = nowIso();

/** Makes up what five years leave behind up to today, with 20,000 entries in the log. */
export function addFiveYears(db: Database, today: string): Promise<void> {
  return db.transaction(async (tx) => {
    await addFoods(tx);
    await addLog(tx, today);
    await addCuts(tx, today);
    await addTraining(tx, today);
    await addSmallTables(tx);
  });
}

async function addFoods(tx: Database) {
  await insertFoodLibraryRows(
    tx,
    foodNames.map((name) => ({ id: name, name, ...per100, source: "user", created_at })),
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
}

async function addLog(tx: Database, today: string) {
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
  await insertEntriesArchiveRows(
    tx,
    listOf(1450, (n) => {
      const date = shiftDay(today, -365 - n);
      return { date, kcal: 2100, fat: 70, carbs: 240, protein: 110, entry_count: 10 };
    }),
  );
  await insertDailyTargetRows(
    tx,
    listOf(600, (n) => {
      const date = shiftDay(today, -3 * n);
      return { id: `target-${date}`, date, kcal_target: 2300, protein_g: 0, fat_g: 0, carbs_g: 0 };
    }),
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
}

/** A month of deficit and a week of break in turns. */
async function addCuts(tx: Database, today: string) {
  await insertProfileRow(tx, { weight_kg: 80, height_cm: 180, age: 35, deficit_kcal: 300 });
  const phases = listOf(50, (n) => {
    const day = (offset: number) => shiftDay(today, 35 * (n - 50) + offset);
    return [
      { kind: "deficit", kcal: 300, start_date: day(0), end_date: day(28) },
      { kind: "maintenance", reason: "diet_break", start_date: day(28), end_date: day(35) },
    ] as const;
  });
  await insertDeficitPhaseRows(
    tx,
    phases.flat().map((phase) => ({ ...phase, id: phase.start_date, cut_id: "cut" })),
  );
}

/** Four sessions a week and a race a month, of which some are still to come, and a plan a year. */
async function addTraining(tx: Database, today: string) {
  const description = "Warm up, then keep an even pace and drink.\n".repeat(10);
  await insertEventRows(tx, [
    ...listOf(1050, (n) => ({
      id: `session-${n}`,
      kind: "session" as const,
      name: "Run",
      date: shiftDay(today, 28 - Math.floor(n * 1.75)),
      event_json: JSON.stringify({ description, plannedTimeS: 3600, sport: "Run" }),
    })),
    ...listOf(70, (n) => ({
      id: `race-${n}`,
      name: "Race",
      date: shiftDay(today, 30 * (10 - n)),
      event_json: JSON.stringify({ description }),
    })),
  ]);
  await insertTrainingPlanRows(
    tx,
    listOf(5, (n) => ({
      id: `plan-${n}`,
      target_kind: "text",
      level: "beginner",
      start_date: shiftDay(today, -365 * n - 30),
      status: n === 0 ? "active" : "ended",
    })),
  );
}

async function addSmallTables(tx: Database) {
  await insertReminderRows(
    tx,
    listOf(10, (n) => ({ id: `reminder-${n}`, label: "Eat", hour: 8 + n, minute: 0, enabled: 1 })),
  );
  await insertBasketItemRows(
    tx,
    listOf(12, (n) => ({
      ...amounts,
      id: `item-${n}`,
      basket_type: "simulation",
      food_name: pick(foodNames, n),
      dish_id: n < 3 ? `dish-${n}` : null,
    })),
  );
  await insertDraftRows(
    tx,
    listOf(5, (n) => ({ id: `draft-${n}`, kind: "entry", payload: JSON.stringify(amounts) })),
  );
}

function listOf<Item>(length: number, make: (n: number) => Item): Item[] {
  return Array.from({ length }, (_, n) => make(n));
}

function pick<Item>(items: readonly Item[], n: number): Item {
  return items[n % items.length] as Item;
}
