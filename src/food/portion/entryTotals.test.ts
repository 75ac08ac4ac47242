import {
  checkMacroWeight,
  computeCalculated,
  computePer100Equivalent,
  computePer100gKcal,
  type FoodFields,
  validateEntryInputs,
} from "./entryTotals";

const food = (fields: Partial<FoodFields>): FoodFields => ({
  weight: "150",
  kcalPer100: "200",
  proteinPer100: "10",
  fatPer100: "5",
  carbsPer100: "20",
  fiberPer100: "3",
  macroMode: "per100",
  pieces: "2",
  ...fields,
});

test("the amounts of all pieces are summed, per 100 g or per portion", () => {
  expect(computeCalculated(food({}))).toEqual({
    kcal: 600,
    protein: 30,
    fat: 15,
    carbs: 60,
    fiber: 9,
    totalWeight: 300,
    pieces: 2,
  });
  const typed = { carbsPer100: "-20", fiberPer100: "?" };
  const portions = computeCalculated(food({ macroMode: "portion", ...typed }));
  expect(portions).toMatchObject({ kcal: 400, fat: 10, carbs: 0, fiber: 0, totalWeight: 300 });

  const per100 = computePer100Equivalent("portion", portions);
  expect(per100?.kcal).toBeCloseTo(133.33);
  expect(computePer100gKcal("portion", "200", per100)).toBe(per100?.kcal);
  expect(computePer100gKcal("per100", "200", null)).toBe(200);
  expect(computePer100gKcal("per100", "", null)).toBeNull();
});

test.each<[string, Partial<FoodFields>, number | null, string | true]>([
  ["a complete food", {}, 300, true],
  ["a unit behind the number", { weight: " 80 g", pieces: "1" }, 80, true],
  ["no weight", { weight: "" }, null, "addEntry.enterValidWeight"],
  ["a weight of nothing", { weight: "0" }, null, "addEntry.enterValidWeight"],
  ["an endless weight", { weight: "Infinity" }, null, "addEntry.enterValidWeight"],
  ["no energy", { kcalPer100: "" }, 300, "addEntry.enterValidCalories"],
  ["less than no energy", { kcalPer100: "-5" }, 300, "addEntry.enterValidCalories"],
  ["no pieces", { pieces: "" }, 150, "addEntry.enterValidPieces"],
  ["less than half a piece", { pieces: "0.4" }, 150, "addEntry.enterValidPieces"],
  ["more than half a piece", { pieces: "0.6" }, 150, true],
  ["half a piece too many", { pieces: "2.5" }, 450, true],
])("%s", (_, fields, totalWeight, verdict) => {
  expect(computeCalculated(food(fields))?.totalWeight ?? null).toBe(totalWeight);
  const result = validateEntryInputs(food(fields));
  expect(result.ok || result.errorKey).toBe(verdict);
});

test("macros may weigh a rounding error more than the food", () => {
  const sugar = (carbsPer100: string) =>
    checkMacroWeight(
      computeCalculated(food({ weight: "100", pieces: "1", carbsPer100, fiberPer100: "0" })),
    );
  expect(sugar("85.04")).toMatchObject({ macroWeightBudget: 100, hasMacroWeightError: false });
  expect(sugar("85.06").hasMacroWeightError).toBe(true);
  expect(checkMacroWeight(null)).toEqual({
    macroWeightSum: 0,
    macroWeightBudget: 0,
    hasMacroWeightError: false,
  });
});
