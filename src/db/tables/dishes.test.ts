import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import type { DishIngredientPayload } from "@/records/ingredientRows";
import {
  deleteAllDishes,
  deleteDish,
  dishExists,
  duplicateDish,
  getDeletedDishes,
  getDeletedDishIngredients,
  getDishes,
  getDishIngredientNames,
  getDishWithIngredients,
  insertDish,
  updateDish,
  updateDishIngredientWeights,
} from "./dishes";
import { listDrafts, upsertDraft } from "./drafts";

const saved = "2024-03-05T08:00:00.000Z";
const later = "2024-03-06T08:00:00.000Z";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  jest.useFakeTimers({ now: new Date(saved) });
});

const ingredient = (changes: Partial<DishIngredientPayload> = {}): DishIngredientPayload => ({
  food_name: "Leek",
  weight: 100,
  kcal_per_100: 200,
  protein_per_100: 1,
  fat_per_100: 0,
  carbs_per_100: 0,
  fiber_per_100: 0,
  macro_mode: "per100",
  pieces: null,
  ...changes,
});

const named = (...names: string[]) => names.map((food_name) => ingredient({ food_name }));

const names = async (id = "soup") =>
  (await getDishWithIngredients(db, id))?.ingredients.map((row) => row.food_name);

test("a dish is listed with the sums of its ingredients, the newest first", async () => {
  await insertDish(db, "empty", "Empty", []);
  jest.setSystemTime(new Date(later));
  const potato = ingredient({ weight: 50, kcal_per_100: 100, fat_per_100: 0.3 });
  await insertDish(db, "soup", "Soup", [ingredient(), potato], { default_tag_id: "lunch" });

  const sums = { protein_g: 1.5, fat_g: 0.15, carbs_g: 0, fiber_g: 0 };
  const nothing = { weight: 0, kcal: 0, protein_g: 0, fat_g: 0, carbs_g: 0, fiber_g: 0 };
  const soup = { id: "soup", name: "Soup", created_at: later, default_tag_id: "lunch" };
  expect(await getDishes(db)).toEqual([
    { ...soup, ...sums, weight: 150, kcal: 250, ingredientCount: 2 },
    expect.objectContaining({ id: "empty", ...nothing, ingredientCount: 0 }),
  ]);
});

test("an ingredient that cannot be saved takes the whole dish with it", async () => {
  const bad = ingredient({ food_name: null as never });
  await expect(insertDish(db, "soup", "Soup", [ingredient(), bad])).rejects.toThrow(/NOT NULL/);
  expect(await dishExists(db, "soup")).toBe(false);
});

test("an edited dish has the ingredients of its new list", async () => {
  await insertDish(db, "soup", "Soup", named("Leek", "Salt", "Egg"), { default_tag_id: "lunch" });
  jest.setSystemTime(new Date(later));
  await updateDish(db, "soup", "Stew", named("Beef", "Leek"));
  expect(await getDishWithIngredients(db, "soup")).toMatchObject({
    name: "Stew",
    created_at: saved,
    default_tag_id: null,
  });
  expect(await names()).toEqual(["Beef", "Leek"]);
  expect(await getDeletedDishIngredients(db)).toEqual([
    expect.objectContaining({ food_name: "Egg", deleted_at: later, updated_at: later }),
  ]);
  expect(await getDishes(db)).toMatchObject([{ weight: 200, ingredientCount: 2 }]);

  await updateDish(db, "soup", "Stew", named("Beef", "Leek", "Salt"));
  expect(await names()).toEqual(["Beef", "Leek", "Salt"]);
  expect(await getDeletedDishIngredients(db)).toEqual([]);
});

test.each([
  ["other ingredients", named("Salt", "Leek"), 0],
  ["only another name", named("Leek", "Salt"), 1],
  ["other values", named("Leek", "Salt").map((food) => ({ ...food, kcal_per_100: 5 })), 1],
])("a draft of logging a dish and %s", async (_, ingredients, kept) => {
  await insertDish(db, "soup", "Soup", named("Leek", "Salt"));
  for (const kind of ["dish", "log-dish"] as const) {
    await upsertDraft(db, { id: kind, kind, targetId: "soup", payload: "" });
  }
  await updateDish(db, "soup", "Stew", ingredients);
  expect(await listDrafts(db, "log-dish")).toHaveLength(kept);
  expect(await listDrafts(db, "dish")).toHaveLength(1);
});

test("saving a dish that was deleted meanwhile brings it back, a missing one fails", async () => {
  await insertDish(db, "soup", "Soup", named("Leek"));
  await deleteDish(db, "soup");
  expect(await updateDish(db, "soup", "Soup", named("Salt"))).toMatchObject({ changes: 1 });
  expect(await names()).toEqual(["Salt"]);
  expect(await getDeletedDishes(db)).toEqual([]);

  await expect(updateDish(db, "none", "Soup", named("Salt"))).rejects.toThrow(/FOREIGN KEY/);
  expect(await updateDish(db, "none", "Soup", [])).toMatchObject({ changes: 0 });
});

test.each<[string, Record<string, number>, number]>([
  ["the same", { "soup-ing-0": 100 }, 0],
  ["one new and one the same", { "soup-ing-0": 80.5, "soup-ing-1": 100 }, 1],
  ["one of another dish", { "stew-ing-0": 80 }, 0],
  ["one that is no number", { "soup-ing-0": Number.NaN }, 0],
])("weights: %s", async (_, weights, changes) => {
  const pair = [ingredient({ pieces: 2 }), ingredient({ pieces: 2 })];
  await insertDish(db, "soup", "Soup", pair);
  await insertDish(db, "stew", "Stew", pair);
  jest.setSystemTime(new Date(later));
  expect(await updateDishIngredientWeights(db, "soup", weights)).toEqual({ changes });

  const changed = { weight: 80.5, pieces: null };
  const unchanged = { weight: 100, pieces: 2 };
  expect((await getDishWithIngredients(db, "soup"))?.ingredients).toMatchObject([
    changes ? changed : unchanged,
    unchanged,
  ]);
  expect(await db.first("SELECT updated_at FROM dishes WHERE id = 'soup'")).toEqual({
    updated_at: changes ? later : saved,
  });
});

test("deleted dishes take along their ingredients and the drafts that edit or log them", async () => {
  const drafts = async () =>
    [...(await listDrafts(db, "dish")), ...(await listDrafts(db, "log-dish"))].map(({ id }) => id);
  for (const targetId of ["soup", "stew", null]) {
    if (targetId) await insertDish(db, targetId, targetId, named("Leek"));
    await upsertDraft(db, { id: `edit ${targetId}`, kind: "dish", targetId, payload: "" });
  }
  await upsertDraft(db, { id: "log", kind: "log-dish", targetId: "soup", payload: "" });

  await deleteDish(db, "soup");
  expect(await dishExists(db, "soup")).toBe(false);
  expect(await getDishes(db)).toMatchObject([{ id: "stew" }]);
  expect(await getDishIngredientNames(db)).toEqual([{ dish_id: "stew", food_name: "Leek" }]);
  expect(await drafts()).toEqual(["edit null", "edit stew"]);

  await deleteAllDishes(db);
  expect(await getDishIngredientNames(db)).toEqual([]);
  expect(await drafts()).toEqual(["edit null"]);
});

test("a copy has everything but the name", async () => {
  const egg = ingredient({ food_name: "Egg", macro_mode: "portion", pieces: 2, fiber_per_100: 3 });
  await insertDish(db, "soup", "Soup", [ingredient(), egg], { default_tag_id: "lunch" });
  const id = (await duplicateDish(db, "soup", "Soup 2")) ?? "";
  const copy = await getDishWithIngredients(db, id);
  expect(copy).toMatchObject({ name: "Soup 2", default_tag_id: "lunch" });
  expect(copy?.ingredients).toEqual([
    { ...ingredient(), id: `${id}-ing-0`, dish_id: id },
    { ...egg, id: `${id}-ing-1`, dish_id: id },
  ]);

  await deleteDish(db, "soup");
  expect(await duplicateDish(db, "soup", "Soup 3")).toBeNull();
});
