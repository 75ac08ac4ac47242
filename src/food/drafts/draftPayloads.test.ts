import {
  parseDishDraftPayload,
  parseEntryDraftPayload,
  parseLogDishDraftPayload,
} from "./draftPayloads";
import { summarizeDraft } from "./summarizeDraft";

const parsers = {
  entry: parseEntryDraftPayload,
  dish: parseDishDraftPayload,
  "log-dish": parseLogDishDraftPayload,
};

const ENTRY = {
  entryDate: "2026-03-01",
  food: " Oats ",
  weight: "40",
  kcal: "150",
  protein: "5",
  fat: "3",
  carbs: "24",
  fiber: "4",
  mode: "portion",
  tagId: "breakfast",
  pieces: "3",
  library: false,
  barcode: "590",
  kcalFromImport: true,
  followsWeight: true,
  hasLabel: false,
  source: {
    per100: { kcal: 375, protein: 12.5, fat: 7.5, carbs: 60, fiber: 10 },
    pieceWeight: null,
  },
};

const RICE = {
  tempId: "rice",
  food_name: "Rice",
  weight: "200",
  kcal_per_100: "350",
  protein_per_100: "7",
  fat_per_100: "1",
  carbs_per_100: "78",
  fiber_per_100: "1",
  macroMode: "per100",
  pieces: "1",
  barcode: "590",
};

test.each([
  ["entry", ENTRY],
  ["dish", { name: "Lunch", tagId: null, ingredients: [RICE] }],
  ["log-dish", { logDate: "", weights: { a: "1,5" }, excludedIds: ["b"] }],
] as const)("a draft of kind %s comes back as the form has written it", (kind, payload) => {
  const text = JSON.stringify(payload);
  expect(JSON.stringify(parsers[kind](text))).toBe(text);
});

test.each([
  ["entry", "{"],
  ["entry", "[]"],
  ["entry", '{"food":"Oats"}'],
  ["dish", '{"name":"Lunch","ingredients":{}}'],
  ["log-dish", '{"weights":{}}'],
] as const)("no draft of kind %s: %s", (kind, text) => {
  expect(parsers[kind](text)).toBeNull();
});

test("what is missing or damaged in a draft is filled in or left out", () => {
  const empty = { weight: "", kcal: "", protein: "", fat: "", carbs: "", fiber: "" };
  const entry = {
    entryDate: "",
    food: 5,
    mode: "?",
    pieces: null,
    library: 1,
    barcode: "",
    source: {},
  };
  expect(parseEntryDraftPayload(JSON.stringify(entry))).toEqual({
    ...empty,
    entryDate: "",
    food: "",
    mode: "per100",
    tagId: null,
    pieces: "1",
    barcode: null,
    kcalFromImport: false,
  });
  const dish = { ingredients: [null, [], { ...RICE, tempId: "", barcode: "" }] };
  expect(parseDishDraftPayload(JSON.stringify(dish))?.ingredients).toEqual([
    { ...RICE, tempId: expect.stringMatching(/./), barcode: undefined },
  ]);
  const log = { logDate: "", weights: { a: 5, b: "5" }, excludedIds: [1, "c"] };
  expect(parseLogDishDraftPayload(JSON.stringify(log))).toEqual({
    logDate: "",
    weights: { b: "5" },
    excludedIds: ["c"],
  });
});

test.each([
  ["entry", ENTRY, { name: "Oats", kcal: 450, protein: 15, weight: 120, ingredientCount: 0 }],
  ["entry", { food: "Oats", kcal: "150" }, { name: "Oats", kcal: 0 }],
  ["dish", { ingredients: [RICE, RICE] }, { name: "", kcal: 1400, ingredientCount: 2 }],
  ["dish", 5, { name: "", kcal: 0, ingredientCount: 0 }],
] as const)("a list shows of a draft of kind %s: %j", (kind, payload, summary) => {
  const stamps = { created_at: "", updated_at: "", deleted_at: null, user_id: null };
  const row = { ...stamps, id: "1", kind, target_id: null, payload: JSON.stringify(payload) };
  expect(summarizeDraft(row)).toMatchObject(summary);
});
