import { toBase64Url } from "@/values/base64url";
import { parsePastedInput } from "./parsePastedInput";

const encode = (contents: object) =>
  toBase64Url(new TextEncoder().encode(JSON.stringify(contents)));

const soup = { food_name: "Żurek", kcal: 180, protein_g: 6, fat_g: 4, carbs_g: 28, quantity: 300 };
const entryLink = `fenmora:///import?type=entry&data=${encode({ v: 1, ...soup, pieces: 2 })}`;

const flour = { food_name: "Flour", weight: 50, protein_per_100: 10, fat_per_100: 2 };
const ingredients = [
  { ...flour, kcal_per_100: 340, carbs_per_100: 70, fiber_per_100: 4, pieces: 1 },
  { ...flour, food_name: "Egg", kcal_per_100: 140, carbs_per_100: 0, pieces: 2 },
];
const dishData = encode({ v: 1, name: "Pierogi", ingredients });

const code = `fenmora1:${encode({
  ...{ fenmora: 1, name: "Apple", grams: 150, kcal: 80, protein: 0, fat: 0, carbs: 18, fiber: 4 },
})}`;

test("a shared entry keeps its totals and pieces", () => {
  expect(parsePastedInput(entryLink)).toEqual({
    source: "link",
    estimate: {
      ...{ type: "food", name: "Żurek", grams: 300, pieces: 2, warnings: [] },
      ...{ kcal: 180, protein: 6, fat: 4, carbs: 28, fiber: 0 },
    },
  });
});

test("a shared dish has the amounts of its weights", () => {
  expect(parsePastedInput(`https://share.example/import?type=dish&data=${dishData}`)).toEqual({
    source: "link",
    estimate: {
      ...{ type: "dish", name: "Pierogi", warnings: [] },
      ingredients: [
        { name: "Flour", grams: 50, kcal: 170, protein: 5, fat: 1, carbs: 35, fiber: 2 },
        { name: "Egg", grams: 50, kcal: 70, protein: 5, fat: 1, carbs: 0, fiber: 0, pieces: 2 },
      ],
      totals: { grams: 100, kcal: 240, protein: 10, fat: 2, carbs: 35, fiber: 2 },
    },
  });
});

test.each([
  ["a link in a text", `Have you tried it? (${entryLink}). Tasty!`, "Żurek"],
  ["a code in a text", `Here you are:\n\`\`\`\n${code}\n\`\`\``, "Apple"],
  ["a damaged link", entryLink.slice(0, -10), undefined],
  ["a basket", `x?type=basket&data=${encode({ v: 1, items: [soup] })}`, undefined],
  ["anything else", "What?", undefined],
])("%s", (_what, text, name) => {
  expect(parsePastedInput(text)?.estimate.name).toBe(name);
});
