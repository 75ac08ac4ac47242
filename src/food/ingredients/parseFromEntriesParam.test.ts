import { parseFromEntriesParam } from "./parseFromEntriesParam";

describe("the ingredients in a link", () => {
  test.each([["not JSON"], ['{"food_name":"Egg"}'], ["null"]])("%s is no list", (text) => {
    expect(parseFromEntriesParam(text)).toBeNull();
  });

  test("whatever is no ingredient is left out, and missing values are filled in", () => {
    const egg = { food_name: "Egg", weight: 50, kcal_per_100: 77.5, macro_mode: "portion" };
    const list = [null, 5, "Egg", [], { weight: 5 }, { ...egg, pieces: 2.6, barcode: "590" }];
    const odd = { food_name: "Odd", weight: "5", fat_per_100: null, pieces: {}, barcode: 590 };
    const amounts = { protein_per_100: "0", fat_per_100: "0", carbs_per_100: "0" };
    expect(parseFromEntriesParam(JSON.stringify([...list, odd]))).toEqual([
      {
        ...amounts,
        tempId: expect.any(String),
        food_name: "Egg",
        weight: "50",
        kcal_per_100: "77.5",
        fiber_per_100: "0",
        macroMode: "portion",
        pieces: "3",
        barcode: "590",
      },
      {
        ...amounts,
        tempId: expect.any(String),
        food_name: "Odd",
        weight: "0",
        kcal_per_100: "0",
        fiber_per_100: "0",
        macroMode: "per100",
        pieces: "1",
      },
    ]);
  });
});
