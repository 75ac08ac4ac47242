import { AiProviderError } from "@/ai/providers/AiProviderError";
import { generateEstimateWithProvider } from "@/ai/providers/generateEstimateWithProvider";
import { buildPhotoPrompt } from "@/ai/providers/services/buildPhotoPrompt";
import type { AiProvider } from "@/db/tables/aiProviders";
import { i18n } from "@/i18n/i18n";
import type { AiPhoto } from "@/platform/camera/photos.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import { generateAiEstimate } from "./generateAiEstimate";

jest.mock("@/ai/providers/generateEstimateWithProvider");
const ask = jest.mocked(generateEstimateWithProvider);

const provider = { api_key: "secret-key" } as AiProvider;
const meal = (...ingredients: unknown[]) => JSON.stringify({ name: "Lunch", ingredients });
const libraryFood = (name: string, kcal_per_100: number) =>
  ({
    name,
    kcal_per_100,
    protein_per_100: 3.14,
    fat_per_100: 0,
    carbs_per_100: 28.06,
    fiber_per_100: 0,
  }) as FoodLibraryRow;

interface Request {
  text?: string;
  library?: FoodLibraryRow[];
  photo?: AiPhoto;
  controller?: AbortController;
}

async function estimate(reply: string, request: Request = {}) {
  const { text = "lunch", library, photo, controller = new AbortController() } = request;
  ask.mockImplementationOnce(async (_, sent) => ({
    text: reply,
    prompt: buildPhotoPrompt(sent, photo),
  }));
  return generateAiEstimate(provider, text, controller.signal, i18n.t, photo, library);
}

const photo: AiPhoto = { base64: "", mimeType: "image/jpeg", uri: "" };

test("foods of the library keep their names and values", async () => {
  const library = [
    libraryFood("Beef", 250),
    libraryFood("Wild rice, long", 120),
    libraryFood("Rice", 130),
    libraryFood("Rice in kJ", 5400),
    libraryFood("Pomidory z puszki", 20),
  ];
  const reply = meal(
    { name: "White rice", grams: 50, kcal: 1, protein: 1, fat: 1, carbs: 1, library_id: "L1" },
    { name: "Water", grams: 100, kcal: 0, protein: 0, fat: 0, carbs: 0, library_id: "L9" },
  );
  const result = await estimate(reply, { text: " Ryż? rice, POMIDOR", library, photo });

  const sent = ask.mock.calls.at(-1)?.[1];
  expect(sent?.match(/^L\d .*$/gm)).toEqual([
    "L1 | Rice | 130 | 3.1 | 0 | 28.1 | 0",
    "L2 | Pomidory z puszki | 20 | 3.1 | 0 | 28.1 | 0",
    "L3 | Wild rice, long | 120 | 3.1 | 0 | 28.1 | 0",
  ]);
  expect(result).toMatchObject({
    status: "ok",
    prompt: buildPhotoPrompt(" Ryż? rice, POMIDOR", photo),
    libraryCount: 3,
    libraryMatchedNames: ["Rice"],
    estimate: {
      ingredients: [
        { name: "Rice", grams: 50, kcal: 65, protein: 1.57, carbs: 14.03 },
        { name: "Water", kcal: 0 },
      ],
    },
  });
});

test.each([
  [
    "whole values per 100 g, and the energy of its macros",
    { grams: 150, kcal: 500, protein: 12.3, fat: 4.4, carbs: 30.1 },
    { kcal: 209, protein: 12, fat: 4.5, carbs: 30, fiber: 0 },
  ],
  [
    "no negative fiber",
    { grams: 100, kcal: 62, protein: 0, fat: 0, carbs: 20, fiber: -9 },
    { kcal: 80, fiber: 0 },
  ],
  [
    "no energy of alcohol that it can't have, as honey",
    { grams: 20, kcal: 304, protein: 0, fat: 0, carbs: 16 },
    { kcal: 64 },
  ],
  [
    "no more fat than it weighs",
    { grams: 4.5, kcal: 40, protein: 0, fat: 5, carbs: 0 },
    { kcal: 41, fat: 4.5 },
  ],
  [
    "the energy of its alcohol, as vodka",
    { grams: 40, kcal: 92, protein: 0, fat: 0, carbs: 0 },
    { kcal: 92 },
  ],
  [
    "the energy of its alcohol, as wine",
    { grams: 150, kcal: 125, protein: 0, fat: 0, carbs: 4 },
    { kcal: 125, carbs: 4.5 },
  ],
  [
    "the energy of its alcohol, as beer with lemonade",
    { grams: 500, kcal: 195, protein: 0, fat: 0, carbs: 30 },
    { kcal: 195 },
  ],
  [
    "the energy of its alcohol, as a sweet cocktail",
    { grams: 250, kcal: 217, protein: 0, fat: 0, carbs: 25 },
    { kcal: 217 },
  ],
  [
    "the energy of its alcohol, as cream liqueur",
    { grams: 50, kcal: 164, protein: 2, fat: 7, carbs: 13 },
    { kcal: 164 },
  ],
])("any other food gets %s", async (_, food, expected) => {
  const result = await estimate(meal({ name: "Banana", ...food }));
  expect(result).toMatchObject({
    estimate: { type: "food", name: "Banana", pieces: 1, ...expected },
  });
});

test("the numbers of a label stay as they were read", async () => {
  const beer = { name: "Beer", grams: 500, kcal: 215, protein: 2.3, fat: 0, carbs: 18.4, fiber: 0 };
  // Most labels don't tell the fiber.
  const reply = meal({ ...beer, fiber: null, library_id: "L1" });
  const result = await estimate(reply, { text: "", photo: { ...photo, kind: "label" } });
  expect(result).toMatchObject({ estimate: beer });
});

test.each([
  ["no JSON", "No food in sight", "couldn't be read.*\n\nNo food in sight"],
  ["a list", "[1]", 'missing a name.*\n\nMissing or empty "name"'],
  [
    "an impossible weight",
    meal({ name: "Air", grams: 0 }),
    'ingredients.*\n\nIngredient 0 "grams"',
  ],
  [
    "far more fat than weight",
    meal({ name: "Oil", grams: 10, kcal: 90, protein: 0, fat: 90, carbs: 0 }),
    "physically possible",
  ],
])("a reply with %s is told with its details", async (_, reply, message) => {
  expect(await estimate(reply)).toEqual({
    status: "error",
    message: expect.stringMatching(new RegExp(message)),
  });
});

test("a failure hides the key, and a cancelled request says nothing", async () => {
  const { signal } = new AbortController();
  ask.mockRejectedValueOnce(new AiProviderError("unauthorized", "Bad secret-key"));
  const refused = await generateAiEstimate(provider, "lunch", signal, i18n.t);
  expect(refused).toMatchObject({
    message: expect.stringMatching(/rejected.*\n\nBad \[redacted\]/),
  });

  ask.mockRejectedValueOnce(new AiProviderError("cancelled", ""));
  const cancelled = { status: "cancelled" };
  expect(await generateAiEstimate(provider, "lunch", signal, i18n.t)).toEqual(cancelled);
  const controller = new AbortController();
  const late = estimate(meal({ name: "Air" }), { controller });
  controller.abort();
  expect(await late).toEqual(cancelled);
});
