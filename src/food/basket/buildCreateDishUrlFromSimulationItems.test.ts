import type { BasketItem } from "@/db/tables/basketItems";
import { buildCreateDishUrlFromSimulationItems } from "./buildCreateDishUrlFromSimulationItems";

const item = (food_name: string, tag_id: string | null, values: Partial<BasketItem> = {}) =>
  ({
    ...{ food_name, tag_id, quantity: 250, kcal: 300, active: true },
    ...{ protein_g: 10, fat_g: 0, carbs_g: 20, fiber_g: 1 },
    ...values,
  }) as BasketItem;

test("the active items become the ingredients of a dish with their most common tag", () => {
  const url = buildCreateDishUrlFromSimulationItems([
    item("Leek", "lunch", { active: false }),
    item("Egg & ham", "lunch", { quantity: 33.3 * 3, pieces: 3, macro_mode: "portion" }),
    item("Tea", null, { quantity: 0, kcal: 80 }),
    item("Bread", "dinner"),
    item("Bread", "dinner"),
    item("Bread", "lunch"),
  ]);
  const params = new URLSearchParams(url?.split("?")[1]);
  expect(params.get("tag")).toBe("lunch");
  expect(params.get("fromSimulation")).toBe("1");
  expect(JSON.parse(params.get("fromEntries") ?? "").slice(0, 2)).toEqual([
    {
      food_name: "Egg & ham",
      weight: 99.9,
      ...{ kcal_per_100: 300.3, protein_per_100: 10 },
      ...{ fat_per_100: 0, carbs_per_100: 20, fiber_per_100: 1 },
    },
    expect.objectContaining({ food_name: "Tea", weight: 100, kcal_per_100: 80 }),
  ]);
  expect(buildCreateDishUrlFromSimulationItems([item("Leek", null, { active: false })])).toBeNull();
});
