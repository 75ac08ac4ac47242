import { type DishFilters, useDishFilterStore } from "@/food/filters/useDishFilterStore";
import { NO_TAG_ID } from "@/values/noTagId";
import { arrangeDishes } from "./arrangeDishes";

const dish = (name: string, day: string, kcal: number, default_tag_id: string | null) => ({
  dish: {
    ...{ id: name, name, created_at: `2024-03-${day}`, kcal, default_tag_id },
    ...{ weight: 100, protein_g: 0, fat_g: 0, carbs_g: 0, fiber_g: 0, ingredientCount: 1 },
  },
  ingredients: name === "Omelette" ? ["Eggs"] : [],
});
const dishes = [
  dish("Stew", "04T23:30:00.000Z", 500, "supper"),
  dish("Omelette", "04T22:30:00.000Z", 300, "breakfast"),
  dish("Porridge", "03T08:00:00.000Z", 300, "breakfast"),
  dish("Soup", "02T08:00:00.000Z", 100, "deleted"),
  dish("Salad", "01T08:00:00.000Z", 200, null),
];
const context = {
  tags: new Map([
    ["breakfast", { name: "Breakfast" }],
    ["supper", { name: "supper" }],
  ]),
  editedIds: new Set(["Soup"]),
};

test.each<[Partial<DishFilters>, string]>([
  [{}, "Stew Omelette Porridge Soup Salad"],
  [{ sortKey: "kcal" }, "Stew Omelette Porridge Salad Soup"],
  [{ sortKey: "kcal", sortDir: "asc" }, "Soup Salad Omelette Porridge Stew"],
  [{ sortKey: "tag", sortDir: "asc" }, "Omelette Porridge Stew Salad Soup"],
  [{ sortKey: "tag" }, "Stew Omelette Porridge Salad Soup"],
  [{ query: " EGG " }, "Omelette"],
  [{ tagIds: [NO_TAG_ID, "supper"] }, "Stew Soup Salad"],
  [{ draftsOnly: true }, "Soup"],
  // The days are those of Warsaw, an hour ahead.
  [{ dateFrom: "2024-03-03", dateTo: "2024-03-04" }, "Omelette Porridge"],
  [{ dateFrom: "2024-03-05" }, "Stew"],
])("dishes with the filters %j", (changes, expected) => {
  const filters = { ...useDishFilterStore.getState().filters, ...changes };
  const shown = arrangeDishes(dishes, filters, context).map(({ name }) => name);
  expect(shown.join(" ")).toBe(expected);
});
