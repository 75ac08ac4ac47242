/*
 * Feeds raw AI replies through validateDietResponse and proposalItems and checks which foods
 * survive. The last test goes on through resolveDietItem to the basket arguments and the entry
 * routes, so it covers the whole path from reply to user action. The tests share one apple, one
 * soup and one external food, and they change copies of these rather than the originals.
 */
import type { DishSummary } from "@/db/tables/dishes";
import type { FoodLibraryRow } from "@/records/rows.types";
import { dietItemBasketArgs } from "./dietItemBasketArgs";
import { dietItemRoute } from "./dietItemRoute";
import { proposalItems } from "./proposalItems";
import { resolveDietItem } from "./resolveDietItem";
import { validateDietResponse } from "./validateDietResponse";

const apple = {
  ...{ id: "apple", name: "Apple", kcal_per_100: 52, fat_per_100: 0.2 },
  ...{ carbs_per_100: 14, protein_per_100: 0, fiber_per_100: 2 },
} as FoodLibraryRow;
/**
 * Its weight and kcal differ from the proposed 50 g and 300 kcal, so a result shows which side it
 * came from.
 */
const soup = {
  ...{ id: "soup", name: "Soup & bread", weight: 333, default_tag_id: "dinner" },
  ...{ kcal: 500, fat_g: 10, carbs_g: 60, protein_g: 30, fiber_g: 4 },
} as DishSummary;
const sources = {
  foods: new Map([[apple.id, apple]]),
  dishes: new Map([[soup.id, soup]]),
  tagIds: new Set(["lunch", "dinner"]),
};
/**
 * Validation reads just the ids of this list, so the per100 figures can be the same filler for
 * both.
 */
const library = [apple, soup].map(({ id, name }) => ({
  ...{ id, name, defaultGrams: 100 },
  per100: { kcal: 1, fat: 1, carbs: 1, protein: 1 },
}));

const amounts = { grams: 50, kcal: 300, fat: 0, carbs: 8, protein: 10 };
const nuts = { name: "Nuts", ...amounts };
/**
 * Without days, the items form one undated day, which proposalItems accepts for the fixed date.
 */
const pick = (items: unknown[], allowExternal = true, days?: unknown[]) =>
  proposalItems(
    validateDietResponse({ days: days ?? [{ items }] }, library, allowExternal),
    "2026-03-05",
  );

// Each bad item stands before a good one, so a lone "Nuts" proves that a rejected item doesn't
// cost the rest of the answer. An unknown id is refused even though external foods are allowed: it
// isn't turned into an external food.
test.each<[string, unknown]>([
  ["no weight", { ...nuts, grams: 0 }],
  ["no energy", { ...nuts, kcal: 0 }],
  ["a negative macro", { ...nuts, fat: -1 }],
  ["a macro as text", { ...nuts, carbs: "8" }],
  ["an id that wasn't offered", { ...nuts, libraryId: "pear" }],
  ["neither a name nor an id", amounts],
  ["a blank name", { ...nuts, name: "  " }],
  ["a name that is no text", { ...nuts, name: { en: "Nuts" } }],
  ["nothing", null],
])("a proposed food with %s is left out", (_, item) => {
  expect(pick([item, nuts])).toEqual([expect.objectContaining({ name: "Nuts", estimated: true })]);
});

test("foods of the library come once, others only when they are allowed", () => {
  const proposed = [{ ...amounts, libraryId: "apple" }, nuts, nuts];
  const ids = (items: ReturnType<typeof pick>) => items.map(({ libraryId }) => libraryId);
  // The second apple goes because its id was seen already. Both nuts stay, since without an id
  // nothing tells a repeat from a second portion.
  expect(ids(pick([...proposed, ...proposed.slice(0, 1)]))).toEqual([
    "apple",
    undefined,
    undefined,
  ]);
  expect(ids(pick(proposed, false))).toEqual(["apple"]);
});

test("a single day counts whatever its date; of several only the one that was asked for", () => {
  const on = (date: string, name: string) => ({ date, items: [{ ...nuts, name }] });
  const names = (...days: unknown[]) => pick([], true, days).map(({ name }) => name);
  expect(names(on("2025-03-05", "A"))).toEqual(["A"]);
  expect(names(on("2026-03-05", "A"), on("2026-03-06", "B"))).toEqual(["A"]);
  expect(names(on("2026-03-04", "A"), on("2026-03-06", "B"))).toEqual([]);
});

test("the library's values count, and a dish is always the whole dish", () => {
  // "gone" is not among the offered tags, so the soup falls back to its own default, "dinner".
  const [fruit, dish, other] = pick([
    { ...amounts, libraryId: "apple", mealTagId: "lunch" },
    { ...amounts, libraryId: "soup", mealTagId: "gone" },
    nuts,
  ]).map((item) => resolveDietItem(item, sources));
  if (!fruit || !dish || !other) throw new Error("All three can be used");

  // 50 g at 52 kcal per 100 g give 26 kcal; the proposed 300 is ignored.
  expect(dietItemBasketArgs(fruit)).toMatchObject({ quantity: 50, kcal: 26, tag_id: "lunch" });
  expect(dietItemBasketArgs(dish)).toMatchObject({
    ...{ food_name: "Soup & bread", quantity: 333, kcal: 500, fiber_g: 4 },
    ...{ tag_id: "dinner", dish_id: "soup", dish_fraction: 1 },
  });
  expect(dietItemBasketArgs(other)).toMatchObject({ kcal: 300, fiber_g: 0, tag_id: null });
  expect([fruit, dish, other].map(dietItemRoute)).toEqual([
    "/add-entry?food=Apple&weight=50&mode=per100&kcal=52&protein=0&fat=0.2&carbs=14&fiber=2&fromSuggestion=1&tag=lunch",
    "/log-dish?dishId=soup",
    "/add-entry?food=Nuts&weight=50&mode=portion&kcal=300&protein=10&fat=0&carbs=8&fiber=0&fromPaste=1",
  ]);
});
