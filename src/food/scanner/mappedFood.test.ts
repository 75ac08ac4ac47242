import { kcalFromFoodMacros, type MappedFood } from "./mappedFood";

test.each<[string, Omit<MappedFood, "name">, number]>([
  ["wrongly labelled muesli", { kcal: 250, protein: 10, fat: 5, carbs: 20, fiber: 4 }, 173],
  ["muesli labelled in kilojoules", { kcal: 724, protein: 10, fat: 5, carbs: 20, fiber: 4 }, 173],
  ["muesli without a stated energy", { kcal: 0, protein: 10, fat: 5, carbs: 20, fiber: 4 }, 173],
  ["vodka", { kcal: 231, protein: 0, fat: 0, carbs: 0, fiber: 0 }, 231],
  ["beer", { kcal: 43, protein: 0.5, fat: 0, carbs: 3.6, fiber: 0 }, 43],
  ["a known milk", { kcal: 64, protein: 3.3, fat: 3.2, carbs: 4.8, fiber: 0, isKnown: true }, 64],
  ["a known sweetener", { kcal: 0, protein: 0, fat: 0, carbs: 99, fiber: 0, isKnown: true }, 0],
])("100 g of %s", (name, contents, kcal) => {
  expect(kcalFromFoodMacros({ name, ...contents })).toBe(kcal);
});
