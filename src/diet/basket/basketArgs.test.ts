import { buildIngredientBasketArgs, entryBasketArgs } from "./basketArgs";

test("an ingredient goes into the basket with all of its pieces", () => {
  const amounts = {
    protein_per_100: "12",
    fat_per_100: "10",
    carbs_per_100: "",
    fiber_per_100: "",
  };
  const eggs = {
    tempId: "row",
    food_name: " Egg ",
    weight: "50",
    kcal_per_100: "80",
    ...amounts,
    macroMode: "portion",
    pieces: "2",
  } as const;
  expect(buildIngredientBasketArgs(eggs, "lunch")).toMatchObject({
    food_name: "Egg",
    quantity: 100,
    kcal: 160,
    protein_g: 24,
    pieces: 2,
    macro_mode: "portion",
  });
});

test.each([
  [3, 3],
  [0, null],
  [null, null],
])("an entry of %s pieces goes into the basket as a plain food", (pieces, inBasket) => {
  const amounts = { quantity: 150, kcal: 232, protein_g: 19, fat_g: 16, carbs_g: 1, fiber_g: 0 };
  const egg = { food_name: "Egg", ...amounts, tag_id: "lunch", macro_mode: "portion" } as const;
  const entry = { ...egg, pieces, id: "entry", dish_id: "soup" };
  expect(entryBasketArgs(entry)).toEqual({ ...egg, pieces: inBasket });
});
