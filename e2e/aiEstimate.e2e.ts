import type { Page } from "playwright-core";
import { serveAiServices } from "./support/aiServices";
import { closeBrowser, GREETED, openApp } from "./support/browser";
import { button, press } from "./support/press";

afterAll(closeBrowser);

const API_KEY = "key-of-the-test";

test("a described meal is estimated with a food of the library, weighed and logged once", async () => {
  const page = await openApp({ path: "/ai-estimate", stored: GREETED });
  await serveAiServices(page, {
    apiKey: API_KEY,
    answer: ({ input }) => {
      const [, library_id] = /^(L\d+) \| Banana \|/m.exec(input) ?? [];
      const banana = { name: "A banana", grams: 100, kcal: 5, protein: 0, fat: 0, carbs: 1 };
      const butter = { name: "Test butter", grams: 10, kcal: 90, protein: 0, fat: 10, carbs: 0 };
      return JSON.stringify({ name: "Snack", ingredients: [{ ...banana, library_id }, butter] });
    },
  });
  await addProvider(page);

  await page.getByLabel("What did you eat?").fill("A banana with butter");
  await press(page, "Generate");
  await page.getByRole("button", { name: /^Banana 89 kcal/ }).waitFor();
  await page.getByRole("button", { name: /^Test butter 90 kcal/ }).click();
  await press(page, "+10g");
  await press(page, "Close");
  await page.getByRole("button", { name: /^Test butter 180 kcal/ }).waitFor();
  await button(page, "Log entry").dblclick();

  const snack = page.getByRole("button", { name: /^Snack 269 kcal/ });
  await snack.waitFor();
  expect(await snack.count()).toBe(1);
});

test("a photo is sent, a request is cancelled, and an unreadable reply is shown", async () => {
  const page = await openApp({ path: "/ai-estimate", stored: GREETED });
  const replies: Promise<string>[] = [new Promise(() => {}), Promise.resolve("No food in sight.")];
  const questions = await serveAiServices(page, {
    apiKey: API_KEY,
    answer: () => replies.shift() ?? "",
  });
  await addProvider(page);

  const chooser = page.waitForEvent("filechooser");
  await press(page, "Take photo");
  const buffer = await page.screenshot();
  await (await chooser).setFiles({ name: "meal.png", mimeType: "image/png", buffer });
  await button(page, "Remove photo").waitFor();
  const request = page.waitForRequest("https://api.openai.com/**");
  await press(page, "Generate");
  await request;
  await press(page, "Cancel");
  await page.getByText("Estimating with AI…").waitFor({ state: "hidden" });
  await press(page, "Generate");
  await page.getByText("No food in sight.").waitFor();
  await press(page, "Got it");
  await button(page, "Remove photo").waitFor();
  expect(questions).toMatchObject([{ hasPhoto: true }, { hasPhoto: true }]);
});

/** From the screen that lacks one. */
async function addProvider(page: Page) {
  await press(page, "Add AI provider");
  await press(page, "New provider");
  await page.getByRole("radio", { name: "OpenAI" }).click();
  await page.getByLabel("API Key").fill(API_KEY);
  await press(page, "Verify & Add");
  await press(page, "Got it");
  await press(page, "Back");
}
