import { parseEntryDraftPayload } from "@/food/drafts/draftPayloads";
import { withMacro, withMacroMode, withWeight } from "@/food/editors/foodEdits";
import type { FoodEstimate } from "@/records/estimate.types";
import {
  type AddEntryRouteParams,
  changedValues,
  type EntryValues,
  hasSameSource,
  isEdited,
  openEntryValues,
  toDraftPayload,
  withCommittedBarcode,
  withCustomName,
  withDraft,
  withEstimate,
  withFood,
  withReviewedFood,
  withSnapshot,
  withSuggestion,
} from "./entryValues";

const open = (params: AddEntryRouteParams) => openEntryValues(params, "2024-03-20");
const steps = (values: EntryValues, ...edits: ((current: EntryValues) => EntryValues)[]) =>
  edits.reduce((current, edit) => edit(current), values);

const oats = {
  food_name: "Oats",
  kcal_per_100: 370,
  protein_per_100: 100 / 3,
  fat_per_100: 7,
  carbs_per_100: 59,
  fiber_per_100: 10,
  last_weight: 50,
};

test.each<[AddEntryRouteParams, string]>([
  [{}, "2024-03-20"],
  [{ date: "2024-03-19", locked: "1" }, "2024-03-19"],
  [{ date: "2024-03-01" }, "2024-03-20"],
  [{ date: "2024-03-01", id: "entry" }, "2024-03-01"],
  [{ date: "2024-02-30", id: "entry" }, "2024-03-20"],
])("a form opened with %j is on %s", (params, date) => {
  expect(open(params).entryDate).toBe(date);
});

const portion = { mode: "portion", weight: "200", kcal: "300", fat: "10" };

test.each([{ fromPaste: "1" }, { locked: "1" }, { id: "entry" }])(
  "a portion opened with %j follows its weight, from what was typed last",
  (flag) => {
    const opened = open({ ...portion, ...flag });
    const heavier = withWeight(opened, "250");
    expect(heavier).toMatchObject({ kcalPer100: "375", fatPer100: "12.5" });
    expect(changedValues(heavier, opened)).toEqual([]);
    const typed = withMacro(heavier, "fatPer100", "20");
    expect(withWeight(typed, "500")).toMatchObject({ kcalPer100: "360", fatPer100: "40" });
  },
);

test("so it does after a draft, and when its first values are brought back", () => {
  const opened = open({ ...portion, id: "entry" });
  const resumed = withDraft(open({}), toDraftPayload(opened));
  const restored = withSnapshot(withSuggestion(opened, oats), opened);
  for (const food of [resumed, restored]) expect(withWeight(food, "400").kcalPer100).toBe("600");

  const draft = toDraftPayload(withMacro(opened, "fatPer100", "20"));
  for (const form of [opened, open({})])
    expect(withWeight(withDraft(form, draft), "400").fatPer100).toBe("40");
});

test("the amounts of a new portion stay those of its label", () => {
  expect(withWeight(open(portion), "250").kcalPer100).toBe("300");

  for (const kcal of ["", "120"]) {
    const form = withMacroMode(open({ weight: "100", kcal }), "portion");
    const resumed = withDraft(open({}), toDraftPayload(form));
    expect(withWeight(resumed, "50").kcalPer100).toBe(kcal && "60");
    for (const opened of [form, resumed]) {
      const typed = withMacro(opened, "carbsPer100", "50");
      expect(withWeight(typed, "45").kcalPer100).toBe("200");
    }
  }
});

test("neither a switch of the mode nor a draft is a change, however small the portion", () => {
  const logged = open({ id: "entry", weight: "5", kcal: "52.3" });
  const portion = withMacroMode(logged, "portion");
  expect(portion.kcalPer100).toBe("2.62");
  expect(changedValues(portion, logged)).toEqual([]);
  const draft = parseEntryDraftPayload(JSON.stringify(toDraftPayload(portion)));
  expect(draft && changedValues(withDraft(logged, draft), logged)).toEqual([]);
});

test("but a switch of the mode without a weight is one", () => {
  const logged = open({ ...portion, id: "entry" });
  const per100 = withWeight(withMacroMode(withWeight(logged, "0"), "per100"), "200");
  expect(per100.kcalPer100).toBe("300");
  expect(hasSameSource(per100, logged)).toBe(false);
  expect(changedValues(per100, logged)).toEqual(["kcal", "fat"]);
});

test("what came with a suggestion goes with its name, but not with that of a typed food", () => {
  const suggested = withSuggestion(open({ weight: "80" }), oats);
  expect(suggested).toMatchObject({ weight: "50", proteinPer100: "33.33", fiberPer100: "10" });
  expect(withFood(suggested, "Oat")).toMatchObject({ food: "Oat", weight: "", kcalPer100: "" });

  const typed = steps(
    open({ weight: "80" }),
    (form) => withFood(form, "Oat"),
    (form) => withFood(form, "Oats"),
  );
  expect(typed.weight).toBe("80");
});

test("a suggestion brings its last tag, but never over one that the user has chosen", () => {
  const suggested = { ...oats, last_tag_id: "breakfast" };
  expect(withSuggestion(open({}), suggested).tagId).toBe("breakfast");
  const chosen = { ...open({}), tagId: "lunch", isTagChosen: true };
  const estimated = open({ fromPaste: "1", tag: "lunch" });
  const resumed = withDraft(open({}), toDraftPayload(chosen));
  for (const form of [chosen, estimated, resumed])
    expect(withSuggestion(form, suggested).tagId).toBe("lunch");
});

test("another food comes as one piece", () => {
  const eggs = { ...open({ weight: "60" }), pieces: "3" };
  const skyr = { name: "Skyr", kcal: 64, protein: 12, fat: 0, carbs: 4, fiber: 0 };
  expect(withSuggestion(eggs, oats)).toMatchObject({ weight: "50", pieces: "1" });
  expect(withReviewedFood(eggs, skyr)).toMatchObject({ weight: "60", pieces: "1" });
});

const scanned = (form: EntryValues) => ({ ...form, pendingBarcode: "123" });
const estimate: FoodEstimate = {
  type: "food",
  name: "Soup",
  grams: 250,
  kcal: 100,
  protein: 5,
  fat: 0,
  carbs: 20,
  fiber: 0,
  pieces: 2,
  warnings: [],
};

test.each<[what: string, edits: ((form: EntryValues) => EntryValues)[], barcode: string | null]>([
  ["the food that the user names", [scanned, (form) => withCustomName(form, "Oats", null)], "123"],
  ["the food that is picked", [scanned, (form) => withSuggestion(form, oats)], "123"],
  ["no dish", [scanned, (form) => withSuggestion(form, { ...oats, dish_id: "dish" })], null],
  [
    "the food picked after it was attached",
    [scanned, withCommittedBarcode, (form) => withSuggestion(form, oats)],
    "123",
  ],
  [
    "a food whose label was photographed",
    [
      scanned,
      (form) => withEstimate(form, estimate, { keepsPendingBarcode: true }),
      withCommittedBarcode,
    ],
    "123",
  ],
  [
    "no other estimate",
    [scanned, (form) => withEstimate(form, estimate, { keepsPendingBarcode: false })],
    null,
  ],
])("a scanned code without a product goes to %s", (_, edits, barcode) => {
  expect(steps(open({}), ...edits)).toMatchObject({ barcode, pendingBarcode: null });
  // That of a library food changes only where it is typed.
  expect(steps(open({ libraryId: "food", barcode: "9" }), ...edits).barcode).toBe("9");
});

test("a draft and a snapshot bring back what was typed", () => {
  const opened = open({ id: "entry", food: "Oats", weight: "50", kcal: "370", pieces: "2" });
  const edited = steps(
    opened,
    (form) => withMacro(form, "carbsPer100", "60"),
    (form) => withWeight(form, "75"),
  );
  expect(isEdited(edited, opened)).toBe(true);
  expect(isEdited({ ...opened, barcode: "123" }, opened)).toBe(false);

  const restored = withDraft(opened, toDraftPayload(edited));
  expect(toDraftPayload(restored)).toEqual(toDraftPayload(edited));
  const reset = withSnapshot({ ...restored, entryDate: "2024-03-18" }, opened);
  expect(reset).toEqual({ ...opened, entryDate: "2024-03-18" });
});
