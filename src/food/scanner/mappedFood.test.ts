import { kcalFromFoodMacros } from "./mappedFood";

test.each([
  ["wrongly labelled muesli", { kcal: 250, protein: 10, fat: 5, carbs: 20, fiber: 4 }, 173],
  ["muesli labelled in kilojoules", { kcal: 724, protein: 10, fat: 5, carbs: 20, fiber: 4 }, 173],
  ["muesli without a stated energy", { kcal: 0, protein: 10, fat: 5, carbs: 20, fiber: 4 }, 173],
  ["vodka", { kcal: 231, protein: 0, fat: 0, carbs: 0, fiber: 0 }, 231],
  ["beer", { kcal: 43, protein: 0.5, fat: 0, carbs: 3.6, fiber: 0 }, 43],
])("100 g of %s", (name, contents, kcal) => {
  expect(kcalFromFoodMacros({ name, ...contents })).toBe(kcal);
});
