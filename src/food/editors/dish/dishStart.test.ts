import { insertDish } from "@/db/tables/dishes";
import { upsertDraft } from "@/db/tables/drafts";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { FromEntriesRow } from "@/food/ingredients/parseFromEntriesParam";
import { mapPer100Columns } from "@/records/totals";
import { type AddDishRouteParams, readDishStart } from "./dishStart";

const row = (food_name: string): FromEntriesRow => ({
  food_name,
  weight: 100,
  ...mapPer100Columns(() => 1),
});
const fromEntries = JSON.stringify([row("Leek")]);

test.each<[string, AddDishRouteParams, string, string[], string[] | undefined]>([
  ["nothing", {}, "", [], undefined],
  ["a name alone", { name: "Stew", tag: "lunch" }, "", [], undefined],
  ["a damaged link", { name: "Stew", fromEntries: "[" }, "", [], undefined],
  ["ingredients", { name: "Stew", fromEntries }, "Stew", ["Leek"], ["Leek"]],
  ["a draft", { draftId: "draft" }, "Idea", ["Rice"], undefined],
  ["a draft over ingredients", { draftId: "draft", fromEntries }, "Idea", ["Rice"], ["Leek"]],
  ["a discarded draft", { draftId: "gone" }, "", [], undefined],
  [
    "a dish, whatever else",
    { id: "soup", name: "Stew", draftId: "draft" },
    "Soup",
    ["Milk"],
    ["Milk"],
  ],
  ["a dish and more", { id: "soup", fromEntries }, "Soup", ["Milk", "Leek"], ["Milk", "Leek"]],
])("the form opened with %s", async (_, params, name, foods, restorable) => {
  const db = await openAppDatabase();
  const milk = {
    ...row("Milk"),
    ...mapPer100Columns(() => 1),
    macro_mode: "per100",
    pieces: null,
  } as const;
  await insertDish(db, "soup", "Soup", [milk]);
  const payload = JSON.stringify({ name: "Idea", ingredients: [{ food_name: "Rice" }] });
  await upsertDraft(db, { id: "draft", kind: "dish", targetId: null, payload });

  const start = await readDishStart(db, params);
  const names = (dish?: { ingredients: { food_name: string }[] } | null) =>
    dish?.ingredients.map(({ food_name }) => food_name);
  expect(start?.values.name).toBe(name);
  expect(names(start?.values)).toEqual(foods);
  expect(names(start?.original)).toEqual(restorable);
  expect(names(start?.savedDish)).toEqual(params.id && ["Milk"]);
});
