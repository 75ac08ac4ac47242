import { getBasketItems, replaceBasketItems } from "@/db/tables/basketItems";
import { deleteDish, insertDish, updateDish } from "@/db/tables/dishes";
import { getFoodHistory } from "@/db/tables/entries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { keyValueStorage } from "@/platform/storage/keyValueStorage";
import type { AiEstimate, EstimateIngredient } from "@/records/estimate.types";
import type { BasketItemArgs } from "./basketArgs";
import { useSimulationBasketStore } from "./useSimulationBasketStore";

const basket = useSimulationBasketStore.getState;

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  jest.useFakeTimers({ now: new Date("2024-03-05T08:00:00Z") });
  useSimulationBasketStore.setState(useSimulationBasketStore.getInitialState());
});

const egg: BasketItemArgs = {
  food_name: "Egg",
  quantity: 50,
  kcal: 78,
  protein_g: 6,
  fat_g: 5,
  carbs_g: 0.5,
  fiber_g: 0,
  tag_id: "lunch",
};

/** What a restart would load has to be what is shown. */
async function expectSameAfterReload() {
  const shown = basket().items;
  await basket().hydrate(db);
  expect(basket().items).toMatchObject(shown);
}

test("items are the same in memory and in the database", async () => {
  const id = await basket().add(db, egg, "entry");
  await basket().add(db, { ...egg, dish_fraction: 0.5 });
  expect(basket().items).toMatchObject([
    { id, source_entry_id: "entry", active: true, pieces: null, macro_mode: "per100" },
    { source_entry_id: null, dish_id: null, dish_fraction: null },
  ]);
  await expectSameAfterReload();

  await basket().update(db, id, { ...egg, food_name: "Eggs", pieces: 2, macro_mode: "portion" });
  await basket().toggleActive(db, id);
  expect(basket().items[0]).toMatchObject({ food_name: "Eggs", pieces: 2, active: false });
  await expectSameAfterReload();
  await basket().update(db, id, egg);
  expect(basket().items[0]).toMatchObject({ food_name: "Egg", pieces: null, active: false });
  await expectSameAfterReload();
});

test("the preview ends with the last item", async () => {
  const first = await basket().add(db, egg);
  const last = await basket().add(db, egg);
  basket().togglePreview();
  await basket().remove(db, first);
  expect(basket().previewActive).toBe(true);
  await basket().remove(db, last);
  expect(basket().previewActive).toBe(false);

  await basket().add(db, egg);
  basket().setPreviewActive(true);
  await basket().clear(db);
  expect(basket()).toMatchObject({ items: [], previewActive: false });
  expect(await getBasketItems(db, "simulation")).toEqual([]);
});

describe("logging an item", () => {
  test("moves it into the log, once", async () => {
    const id = await basket().add(db, { ...egg, pieces: 2, macro_mode: "portion" }, "entry");
    await basket().add(db, egg);
    const log = () => basket().logItem(db, id, "2024-03-05");
    await Promise.all([log(), log()]);
    expect(await getFoodHistory(db)).toMatchObject([
      { ...egg, date: "2024-03-05", pieces: 2, macro_mode: "portion" },
    ]);
    expect(basket().items).toHaveLength(1);
    await expectSameAfterReload();
  });

  test("leaves it where it is when it can't be logged", async () => {
    const id = await basket().add(db, egg);
    basket().togglePreview();
    await db.exec(
      "CREATE TRIGGER full BEFORE INSERT ON entries BEGIN SELECT raise(ABORT, 'full'); END",
    );
    await expect(basket().logItem(db, id, "2024-03-05")).rejects.toThrow(/full/);
    expect(basket()).toMatchObject({ items: [{ id }], previewActive: true });
    await expectSameAfterReload();
  });
});

test("an item follows its dish until the dish is deleted", async () => {
  const leek = { food_name: "Leek", weight: 200, kcal_per_100: 60 };
  const rest = { protein_per_100: 0, fat_per_100: 0, carbs_per_100: 0, fiber_per_100: 0 };
  const ingredient = { ...leek, ...rest, macro_mode: "per100", pieces: null } as const;
  await insertDish(db, "soup", "Soup", [ingredient]);
  await basket().add(db, { ...egg, dish_id: "soup" });
  await basket().add(db, { ...egg, dish_id: "soup", dish_fraction: 0.5 });
  await basket().add(db, egg);
  const shown = async () => {
    await basket().hydrate(db);
    return basket().items.map((item) => [item.food_name, item.quantity, item.kcal, item.dish_id]);
  };
  const plain = ["Egg", 50, 78, null];
  expect(await shown()).toEqual([["Soup", 200, 120, "soup"], ["Soup", 100, 60, "soup"], plain]);
  await updateDish(db, "soup", "Soup", []);
  expect(await shown()).toEqual([["Egg", 50, 78, "soup"], ["Egg", 50, 78, "soup"], plain]);
  await deleteDish(db, "soup");
  expect(await shown()).toEqual([plain, plain, plain]);
});

describe("estimates", () => {
  const amounts = { grams: 50, kcal: 78, protein: 6, fat: 5, carbs: 0.5, fiber: 0 };
  const food = (pieces: number): AiEstimate => ({
    type: "food",
    name: "Egg",
    ...amounts,
    pieces,
    warnings: [],
  });
  const dish = (ingredients: EstimateIngredient[]): AiEstimate => ({
    type: "dish",
    name: "Soup",
    ingredients,
    totals: amounts,
    warnings: [],
  });

  test("come as foods with the tag, and with their pieces when there are several", async () => {
    await basket().addEstimateItems(db, food(3), "lunch");
    await basket().addEstimateItems(db, food(1), "lunch");
    const ingredients = [
      { ...amounts, name: "Leek", pieces: 2.6 },
      { ...amounts, name: "Salt" },
      { ...amounts, name: "Bread" },
    ];
    await basket().addEstimateItems(db, dish(ingredients), "lunch");
    expect(basket().items).toMatchObject([
      { ...egg, pieces: 3 },
      { ...egg, pieces: null },
      { food_name: "Leek", tag_id: "lunch", pieces: 3 },
      { food_name: "Salt", tag_id: "lunch", pieces: null },
      { food_name: "Bread" },
    ]);
    await expectSameAfterReload();
  });

  test("that cannot be stored whole leave nothing behind", async () => {
    const ingredients = [
      { ...amounts, name: "Leek" },
      { ...amounts, name: null as never },
    ];
    const adding = basket().addEstimateItems(db, dish(ingredients), null);
    await expect(adding).rejects.toThrow(/NOT NULL/);
    expect(basket()).toMatchObject({ items: [], lastModifiedAt: null });
    await expectSameAfterReload();
  });
});

test("actions started together follow one another", async () => {
  const id = await basket().add(db, egg);
  await Promise.all([
    basket().toggleActive(db, id),
    basket().hydrate(db),
    basket().add(db, { ...egg, food_name: "Leek" }),
    basket().toggleActive(db, id),
  ]);
  expect(basket().items).toMatchObject([{ active: true }, { food_name: "Leek" }]);
  await expectSameAfterReload();
});

test("a restart keeps only the time of the last change", async () => {
  await basket().add(db, egg);
  const stored = async () => {
    await jest.advanceTimersByTimeAsync(0);
    return JSON.parse((await keyValueStorage.get("fenmora-basket")) ?? "null").state;
  };
  expect(await stored()).toEqual({ lastModifiedAt: "2024-03-05T08:00:00.000Z" });

  const [row] = await getBasketItems(db, "simulation");
  await replaceBasketItems(db, "simulation", row && [{ ...row, id: "new", food_name: "Leek" }]);
  await basket().hydrate(db);
  expect(basket().items).toMatchObject([{ food_name: "Leek" }]);
  expect(basket().lastModifiedAt).toBe("2024-03-05T08:00:00.000Z");
  basket().setLastModifiedAt(null);
  expect(await stored()).toEqual({ lastModifiedAt: null });
});
