import { insertDishIngredientRow, insertDishRow, insertFoodLibraryRow } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import { addEntry } from "../testing/addEntry";
import { getFoodSuggestions, getRecentLoggedFoods } from "./foodSuggestions";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

async function addDish(name: string, weights: number[], kcalPer100: number[] = []) {
  await insertDishRow(db, { id: name, name, created_at: "2024-03-05T08:00:00.000Z" });
  for (const [n, weight] of weights.entries()) {
    const kcal_per_100 = kcalPer100[n] ?? 100;
    const ingredient = { food_name: "Leek", weight, kcal_per_100, sort_order: n };
    await insertDishIngredientRow(db, { id: `${name}-ing-${n}`, dish_id: name, ...ingredient });
  }
}

const addLibraryFood = (name: string, source: FoodLibraryRow["source"]) =>
  insertFoodLibraryRow(db, {
    id: `${source} ${name}`,
    name,
    kcal_per_100: 50,
    source,
    created_at: "2024-03-05T08:00:00.000Z",
  });

/** As "name source". */
const suggest = async (query: string, options?: { includeDishes?: boolean }) =>
  (await getFoodSuggestions(db, query, options)).map(
    ({ food_name, source = "dish" }) => `${food_name} ${source}`,
  );

test("a logged food is offered with the amounts of its latest entry", async () => {
  for (const date of ["2024-03-05", "2024-03-03"]) await addEntry(db, { food_name: "Egg", date });
  const latest = { quantity: 30, kcal: 47, tag_id: "dinner", date: "2024-03-04" };
  await addEntry(db, { food_name: "Egg", ...latest });
  await addEntry(db, { food_name: "Egg", quantity: 0 });
  await addEntry(db, { food_name: "Egg", deleted_at: "then" });

  const egg = { food_name: "Egg", kcal_per_100: 156.7, last_weight: 30, last_tag_id: "dinner" };
  expect(await getFoodSuggestions(db, "gG")).toEqual([
    expect.objectContaining({ ...egg, source: "history" }),
  ]);
  expect(await getRecentLoggedFoods(db, "2024-03-01")).toEqual([expect.objectContaining(egg)]);
});

test.each([
  ["rounded from its values", { kcal: 26.2, fat_g: 1.3 }, { kcal_per_100: 52.3, fat_per_100: 2.6 }],
  [
    "that they were rounded from",
    { quantity: 200, kcal: 104.7, fat_g: 5.2 },
    { kcal_per_100: 52.3, fat_per_100: 2.6 },
  ],
  ["logged with other values", { kcal: 30, fat_g: 1.3 }, { kcal_per_100: 60, fat_per_100: 2.6 }],
  [
    "rounded in a form, too",
    { quantity: 2, kcal: 1.1, fat_g: 0.1 },
    { kcal_per_100: 52.3, fat_per_100: 2.6 },
  ],
  ["of pieces added later", { kcal: 26.3, pieces: 3 }, { kcal_per_100: 52.3 }],
])("a food of the library has its values, not those of an entry %s", async (_, entry, values) => {
  const food = { kcal_per_100: 52.33, fat_per_100: 2.55, source: "user" } as const;
  await insertFoodLibraryRow(db, { ...food, id: "1", name: "apple", created_at: "2024" });
  await insertFoodLibraryRow(db, {
    ...food,
    id: "2",
    name: "Apple",
    kcal_per_100: 60,
    created_at: "2025",
  });
  await addEntry(db, { food_name: "Apple", quantity: 50, fat_g: 1.3, ...entry });
  expect(await getRecentLoggedFoods(db, "2024-03-01")).toEqual([expect.objectContaining(values)]);
  expect(await getFoodSuggestions(db, "apple")).toEqual([expect.objectContaining(values)]);
});

test.each([
  ["the new values if it was logged with the old ones", { food_id: "user Egg" }, 50],
  ["those that it was logged with on purpose", {}, 43],
  ["those of the dish that it came from", { food_id: "user Egg", dish_id: "omelette" }, 43],
  ["its own if that has another name by now", { food_id: "user Egg", food_name: "Eggs" }, 43],
  ["its own if others have changed it", { food_id: "community Egg" }, 43],
])("a food that was corrected in the library is offered with %s", async (_, entry, kcal) => {
  await addLibraryFood("Egg", "user");
  await addLibraryFood("Eggs", "user");
  await addLibraryFood("Egg", "community");
  await addEntry(db, { food_name: "Egg", quantity: 50, kcal: 21.5, ...entry });
  const offered = [expect.objectContaining({ kcal_per_100: kcal })];
  expect(await getRecentLoggedFoods(db, "2024-03-01")).toEqual(offered);
});

test("what is known from the log hides dishes and library foods of its name", async () => {
  await addEntry(db, { food_name: "Żurek" });
  await addEntry(db, { food_name: "żurek" });
  await addEntry(db, { food_name: "Żurek z paczki", source: "auto_buffer" });
  await addEntry(db, { food_name: "Żurek run", entry_type: "activity" });
  await addDish("ŻUREK", [100]);
  await addDish("Żurek babci", [100]);
  await addDish("Żurek without ingredients", [100]);
  await addDish("Deleted żurek", [100]);
  await addLibraryFood("ŻUREK", "user");
  await addLibraryFood("żurek Babci", "user");
  await addLibraryFood("Biały żurek", "seed");
  await addLibraryFood("Instant żurek", "community");
  await addLibraryFood("Zupa żurek", "user");
  await addLibraryFood("Zupa żurek", "community");
  await addLibraryFood("Scanned żurek", "scan");
  await addLibraryFood("Deleted żurek", "user");
  await db.exec(`
    UPDATE dish_ingredients SET deleted_at = 'then' WHERE dish_id = 'Żurek without ingredients';
    UPDATE dishes SET deleted_at = 'then' WHERE name = 'Deleted żurek';
    UPDATE food_library SET deleted_at = 'then' WHERE name = 'Deleted żurek';
  `);

  const logged = ["żurek history", "Żurek history"];
  const library = ["Instant żurek community", "Zupa żurek community", "Biały żurek seed"];
  expect(await suggest("urek", { includeDishes: true })).toEqual([
    ...logged,
    "Żurek babci dish",
    "Zupa żurek user",
    ...library,
  ]);
  expect(await suggest("urek")).toEqual([
    ...logged,
    "Zupa żurek user",
    "żurek Babci user",
    ...library,
  ]);
  expect(await suggest("", { includeDishes: true })).toEqual([...logged, "Żurek babci dish"]);
});

test("a food is found in whatever case it is written", async () => {
  await addLibraryFood("Ser żółty [50%*]", "seed");
  for (const query of ["Żół", "ŻÓŁTY", "SER", "ż?", "S_R", "Y [50%*]", "żółty [50%*]"]) {
    expect([query, await suggest(query)]).toEqual([
      query,
      ["ż?", "S_R"].includes(query) ? [] : ["Ser żółty [50%*] seed"],
    ]);
  }
});

test("a dish has the average values of its ingredients", async () => {
  await addDish("Soup", [100, 50], [200, 101]);
  expect(await getFoodSuggestions(db, "soup", { includeDishes: true })).toEqual([
    expect.objectContaining({ kcal_per_100: 167, last_weight: 150, dish_id: "Soup" }),
  ]);
});

test("recent foods come by how often they were logged, then by the latest", async () => {
  for (const food_name of ["Old", "Egg", "Rice", "Egg", "Tea", "Bread"]) {
    await addEntry(db, { food_name, date: food_name === "Old" ? "2024-02-29" : "2024-03-01" });
  }
  const names = (await getRecentLoggedFoods(db, "2024-03-01", 3)).map((food) => food.food_name);
  expect(names).toEqual(["Egg", "Bread", "Tea"]);
});
