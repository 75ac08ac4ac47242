import { caloriesFromMacros, caloriesFromMacrosStr, type Grams } from "./energy";

test.each<[Grams[], number]>([
  [["10", "5", "20"], 165],
  [["10", "5", "20", "3"], 171],
  [[10, 5, 20, 3], 171],
  [["none", "5", "Infinity"], 45],
  [[" 12,5 g", "", ""], 48],
  [["-10", "1", "0"], 0],
])("%j is %d kcal", ([protein = "", fat = "", carbs = "", fiber], kcal) => {
  expect(caloriesFromMacros(protein, fat, carbs, fiber)).toBe(kcal);
});

test("a form field gets whole kcal", () => {
  expect(caloriesFromMacrosStr("1.1", "", "")).toBe("4");
});
