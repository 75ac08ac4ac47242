import { addEntryRoute } from "./addEntryRoute";

const soup = {
  food_name: "Sok 5%",
  quantity: 250,
  kcal: 300,
  protein_g: 10,
  fat_g: 0,
  carbs_g: 20,
  fiber_g: 1,
  pieces: 3,
  macro_mode: "per100",
} as const;

test.each<[string, Parameters<typeof addEntryRoute>, string]>([
  [
    "an entry",
    [soup, { id: "a", tag: "lunch", date: "2024-03-05" }],
    "id=a&food=Sok%205%25&weight=83.3&kcal=120&protein=4&fat=0&carbs=8&fiber=0.4&mode=per100" +
      "&pieces=3&tag=lunch&date=2024-03-05",
  ],
  [
    "a basket item, whose weight is exact",
    [
      { ...soup, quantity: 12.34 * 3 },
      { simId: "a", tag: null },
    ],
    "simId=a&food=Sok%205%25&weight=12.34&kcal=810.4&protein=27&fat=0&carbs=54&fiber=2.7" +
      "&mode=per100&pieces=3",
  ],
  [
    "portions to log again",
    [{ ...soup, macro_mode: "portion" }, { locked: true }],
    "food=Sok%205%25&weight=83.333333&kcal=100&protein=3.333333&fat=0&carbs=6.666667" +
      "&fiber=0.333333&mode=portion&locked=1&pieces=3",
  ],
])("opens %s", (_, args, query) => {
  expect(addEntryRoute(...args)).toBe(`/add-entry?${query}`);
});
