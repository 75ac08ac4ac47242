import {
  dishIngredientsToRows,
  type IngredientRow,
  pieceCountOf,
  rowKcalPer100,
  rowMacros,
  rowsToPayload,
  sumRowTotalWeights,
  sumRowWeights,
  sumTotals,
  unweightedRowNames,
} from "./ingredientRows";

const row = (changes: Partial<IngredientRow> = {}): IngredientRow => ({
  tempId: "row",
  food_name: " Egg ",
  weight: "50",
  kcal_per_100: "200",
  protein_per_100: "12,5",
  fat_per_100: "10",
  carbs_per_100: "",
  fiber_per_100: "none",
  macroMode: "per100",
  pieces: "2",
  ...changes,
});

const stored = (changes: object) => ({
  id: "soup-ing-0",
  food_name: "Egg",
  weight: 150,
  kcal_per_100: 200,
  protein_per_100: 12,
  fat_per_100: 10,
  carbs_per_100: 0,
  fiber_per_100: 0,
  macro_mode: "per100" as const,
  pieces: null,
  ...changes,
});

test.each([
  ["per100", { kcal: 200, protein: 12, fat: 10 }, { kcal_per_100: 200, fat_per_100: 10 }],
  ["portion", { kcal: 400, protein: 24, fat: 20 }, { kcal_per_100: 400, fat_per_100: 20 }],
] as const)("two pieces in mode %s", (macroMode, totals, per100) => {
  const eggs = row({ macroMode });
  expect(rowMacros(eggs)).toEqual({ ...totals, carbs: 0, fiber: 0 });
  expect(rowKcalPer100(eggs)).toBe(per100.kcal_per_100);
  expect(rowsToPayload([eggs])).toEqual([
    expect.objectContaining({ ...per100, food_name: "Egg", weight: 100, pieces: 2 }),
  ]);
});

test.each([
  [
    { weight: 150, pieces: 3, macro_mode: "portion" },
    { weight: "50", kcal: "100", pieces: "3" },
  ],
  [
    { weight: 150, pieces: 3 },
    { weight: "50", kcal: "200", pieces: "3" },
  ],
  [
    { weight: 100, pieces: 2.6 },
    { weight: "33.333333", kcal: "200", pieces: "3" },
  ],
  [
    { weight: 3, kcal_per_100: 333.3, macro_mode: "portion" },
    { weight: "3", kcal: "9.999", pieces: "1" },
  ],
])("a stored ingredient is edited piece by piece: %j", (ingredient, { weight, kcal, pieces }) => {
  expect(dishIngredientsToRows([stored(ingredient)])).toEqual([
    expect.objectContaining({ weight, kcal_per_100: kcal, pieces, tempId: "soup-ing-0" }),
  ]);
});

test("the weight of all pieces is one that a field can show", () => {
  expect(rowsToPayload([row({ weight: "33.3", pieces: "3" })])).toMatchObject([{ weight: 99.9 }]);
  const slices = stored({ weight: 100, pieces: 3 });
  expect(rowsToPayload(dishIngredientsToRows([slices]))).toMatchObject([{ weight: 100 }]);
});

test("a piece has the same energy when its dish is opened again", () => {
  const slices = row({
    weight: "33.333333",
    kcal_per_100: "125",
    macroMode: "portion",
    pieces: "3",
  });
  const reopened = dishIngredientsToRows(rowsToPayload([slices]).map(stored));
  expect(reopened).toMatchObject([{ weight: "33.333333", kcal_per_100: "125" }]);
});

test("there is always at least one whole piece", () => {
  const texts = ["", "abc", "0", "-3", "0.4", "2.5", "Infinity"];
  expect(texts.map((pieces) => pieceCountOf({ pieces }))).toEqual([1, 1, 1, 1, 1, 3, 1]);
});

test("rows without a weight count for nothing, are not saved and are named", () => {
  const rows = [
    row(),
    row({ food_name: "Salt", weight: "" }),
    row({ food_name: "Salt ", weight: "-1" }),
    row({ food_name: " ", weight: "0" }),
    row({ food_name: " " }),
  ];
  expect(unweightedRowNames(rows)).toEqual(["Salt"]);
  expect(rowsToPayload(rows).map((payload) => payload.food_name)).toEqual(["Egg"]);
  expect(sumTotals(rows)).toMatchObject({ kcal: 400 });
  expect(sumTotals([])).toMatchObject({ kcal: 0 });
  expect([sumRowWeights(rows), sumRowTotalWeights(rows)]).toEqual([99, 198]);
});
