import { computeLogDishTotals, parseLogWeight } from "./logDishTotals";

test.each([
  [undefined, 0],
  ["g", 0],
  ["-5", 0],
  ["Infinity", 0],
  ["150 g", 150],
])("the weight typed as %j is %d g", (text, grams) => {
  expect(parseLogWeight(text)).toBe(grams);
});

test("only ingredients with a weight count", () => {
  const food = (id: string, kcal_per_100: number, fat_per_100: number) => {
    const others = { protein_per_100: 0, carbs_per_100: 0, fiber_per_100: 0 };
    return { id, kcal_per_100, fat_per_100, ...others };
  };
  const foods = [food("rice", 200, 1), food("egg", 100, 10), food("leek", 50, 0)];
  const totals = computeLogDishTotals(foods, { rice: "100", egg: "50", leek: "" });
  expect(totals).toEqual({ kcal: 250, fat: 6, protein: 0, carbs: 0, fiber: 0, weight: 150 });
});
