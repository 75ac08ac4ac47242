import type { IngredientRow } from "@/records/ingredientRows";
import { diffDishDraft, diffEntryDraft, diffLogDishDraft } from "./diffDrafts";

const ENTRY = {
  entryDate: "2026-03-01",
  food: "Oats",
  weight: "100",
  kcal: "370",
  protein: "13",
  fat: "",
  carbs: "1.5",
  fiber: "10",
  mode: "per100",
  tagId: null,
  pieces: "1",
} as const;

const fieldsOf = ({ fields }: { fields: { field: string }[] }) => fields.map(({ field }) => field);

test("only values that really differ are changes of an entry", () => {
  const same = { ...ENTRY, weight: "100,0", carbs: " 1,5", barcode: "590", library: true };
  expect(diffEntryDraft(ENTRY, same).hasChanges).toBe(false);
  const edited = { ...ENTRY, fat: "0", kcal: "370 kcal", tagId: "lunch", mode: "portion" } as const;
  expect(diffEntryDraft(ENTRY, edited).fields).toEqual([
    { field: "tagId", before: null, after: "lunch" },
    { field: "kcal", before: "370", after: "370 kcal" },
    { field: "fat", before: "", after: "0" },
    { field: "mode", before: "per100", after: "portion" },
  ]);
  expect(fieldsOf(diffEntryDraft(null, { ...ENTRY, food: "", protein: "" }))).toEqual([
    "entryDate",
    "weight",
    "kcal",
    "carbs",
    "fiber",
  ]);
});

const row = (food_name: string, weight: string): IngredientRow => ({
  tempId: "",
  food_name,
  weight,
  kcal_per_100: "",
  protein_per_100: "",
  fat_per_100: "",
  carbs_per_100: "",
  fiber_per_100: "",
  macroMode: "per100",
  pieces: "1",
});
const dish = (...ingredients: IngredientRow[]) => ({ name: "Lunch", tagId: null, ingredients });

test("the ingredients of a dish are compared by name, each with its own namesake", () => {
  const saved = dish(row("Rice", "100"), row("rice ", "50"), row("Leek", "30"));
  const draft = dish(row("Egg", "60"), row("RICE", "120"), row("Leek", "30"));
  const changes = [{ field: "weight", before: "100", after: "120" }];
  expect(diffDishDraft(saved, draft)).toMatchObject({
    fields: [],
    ingredients: [
      { kind: "added", name: "Egg" },
      { kind: "changed", name: "RICE", changes },
      { kind: "removed", name: "rice ", weight: "50" },
    ],
  });
});

test("an ingredient left out of a log is not also a changed one", () => {
  const ingredients = ["rice", "egg", "leek"].map((id) => ({ id, name: id, weight: "100" }));
  const draft = { logDate: "", weights: { rice: "120", egg: "5" }, excludedIds: ["egg", "gone"] };
  const diff = diffLogDishDraft({ logDate: "2026-03-01", ingredients }, draft);
  expect(diff).toMatchObject({
    fields: [],
    ingredients: [{ name: "rice", weight: "120" }],
    excluded: ["egg"],
  });
});
