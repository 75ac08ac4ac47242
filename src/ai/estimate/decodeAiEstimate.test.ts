import type { AiEstimate, DishEstimate } from "@/records/estimate.types";
import { toBase64Url } from "@/values/base64url";
import { decodeAiEstimate } from "./decodeAiEstimate";

const apple = { fenmora: 1, name: " Apple ", grams: 150, kcal: 80, protein: 0, fat: 0, carbs: 20 };
const rice = { name: "Rice", grams: 100, kcal: 130, protein: 3, fat: 0, carbs: 28 };
const pepper = { name: "Pepper", grams: 0, kcal: 1, protein: 0, fat: 0, carbs: 0 };
const dish = (...ingredients: unknown[]) => ({ fenmora: 1, name: "Lunch", ingredients });

const codeOf = (value: unknown) =>
  `fenmora1:${toBase64Url(new TextEncoder().encode(JSON.stringify(value)))}`;
const code = codeOf(apple);

test.each([
  ["in the middle of a chat", `Here you are: "${code}" – enjoy!`],
  ["in capital letters up to the colon", code.replace("fenmora1", "FENMORA1")],
  ["in a fence", `\`\`\`text\n${code}\n\`\`\``],
  ["in a fence on one line", `\`\`\`${code}\`\`\``],
  ["between backticks", `\`${code}\``],
  ["over several lines", code.replace(/.{20}/g, "$&\r\n  ")],
  ["with padding", `${code}=`],
])("a code is read %s", (_, text) => {
  expect(decodeAiEstimate(text)).toMatchObject({ ok: true, value: { name: "Apple", kcal: 80 } });
});

const plain = (text: string) => `fenmora1:${toBase64Url(new TextEncoder().encode(text))}`;

test.each([
  ["  \n", "empty"],
  ["an apple", "noPrefix"],
  ['fenmora1:"abc"', "noPrefix"],
  ["fenmora1:ab=cd", "badBase64"],
  [`${code}===`, "badBase64"],
  ["fenmora1:abcde", "badJson"],
  [`${code}\nEnjoy your meal`, "badJson"],
  [plain("{"), "badJson"],
  [plain("[1]"), "notObject"],
  [plain("null"), "notObject"],
])("%j is told as %s", (text, errorKey) => {
  expect(decodeAiEstimate(text)).toMatchObject({ ok: false, errorKey });
});

test.each<[string, unknown]>([
  ["versionMismatch", { ...apple, fenmora: 2 }],
  ["versionMismatch", { ...apple, fenmora: { valueOf: 1, toString: 1 } }],
  ["badType", { ...apple, type: "drink" }],
  ["badType", { ...apple, type: { toString: 1 } }],
  ["emptyName", { ...apple, name: " " }],
  ["badNumbers", { ...apple, grams: "150" }],
  ["badNumbers", { ...apple, fiber: null }],
  ["badNumbers", { ...apple, pieces: "2" }],
  ["nonPositiveGrams", { ...apple, grams: 0 }],
  ["implausible", { ...apple, grams: 100, kcal: 1000.5 }],
  ["implausible", { ...apple, grams: 100, kcal: 600, protein: 60, fat: 30, carbs: 21 }],
  ["noIngredients", { ...apple, type: "dish" }],
  ["noIngredients", dish(pepper)],
  ["badIngredient", dish(rice, null)],
  ["badIngredient", dish(rice, { ...pepper, kcal: 90 })],
  ["badIngredient", dish({ ...rice, grams: 1 }, { ...rice, grams: 0 })],
  ["implausible", dish(rice, { ...rice, grams: 1 })],
])("a wrong value is told as %s: %j", (errorKey, value) => {
  expect(decodeAiEstimate(codeOf(value))).toMatchObject({ ok: false, errorKey });
});

test("a version that is nested too deep to be written out is told, too", () => {
  const nested = "[".repeat(20_000) + "]".repeat(20_000);
  const result = decodeAiEstimate(plain(`{"fenmora":${nested}}`));
  expect(result).toMatchObject({ ok: false, errorKey: "versionMismatch" });
});

function decode(value: unknown): AiEstimate {
  const result = decodeAiEstimate(codeOf(value));
  if (!result.ok) throw new Error(result.error);
  return result.value;
}

test("a food has whole pieces and no negative fiber", () => {
  expect(decode({ ...apple, fenmora: "1", fiber: -3, pieces: 2.5, ingredients: [] })).toEqual({
    ...{ type: "food", name: "Apple", grams: 150, kcal: 80, protein: 0, fat: 0, carbs: 20 },
    ...{ fiber: 0, pieces: 3, warnings: [] },
  });
  expect(decode({ ...apple, pieces: 0 })).toMatchObject({ pieces: 1 });
});

test("a dish has the sum of its ingredients, whatever total was stated", () => {
  const estimate = decode({ ...dish(rice, { ...rice, fiber: 2, barcode: "1" }), kcal: 300 });
  expect(estimate).toMatchObject({
    totals: { grams: 200, kcal: 260, protein: 6, fat: 0, carbs: 56, fiber: 2 },
    warnings: ["dishTotals"],
  });
  expect(decode({ ...dish(rice, rice), kcal: 270 }).warnings).toEqual([]);
});

test("rounded amounts are taken: a pinch of 0 g, and oil with more fat than weight", () => {
  const oil = { name: "Oil", grams: 4.5, kcal: 40, protein: 0, fat: 5, carbs: 0 };
  const { ingredients } = decode(dish(rice, pepper, oil)) as DishEstimate;
  expect(ingredients).toEqual([
    { ...rice, fiber: 0 },
    { ...oil, fat: 4.5, fiber: 0 },
  ]);
});

test.each([
  [500, []],
  [300, ["atwater"]],
])("%i kcal for macros of 420 kcal: %j", (kcal, warnings) => {
  const food = { ...apple, grams: 300, kcal, protein: 10, carbs: 50, fat: 20 };
  expect(decode(food).warnings).toEqual(warnings);
});
