import type { Page } from "playwright-core";
import { closeBrowser, GREETED, openApp } from "./support/browser";
import { button, press } from "./support/press";

afterAll(closeBrowser);

test("a shared dish is reviewed and saved by who gets the link, with and without the service", async () => {
  const sender = await openDish();
  const shortLink = await share(sender);
  expect(shortLink).toMatch(/\/s\/\w{8}#[\w-]{43}$/);
  await takeServiceAway(sender);
  const longLink = await share(sender);
  expect(longLink).toMatch(/\/import\?type=dish&data=[\w-]+$/);

  const receiver = await openApp({ stored: GREETED });
  await receiver.goto(shortLink);
  await saveDish(receiver);

  const offline = await openApp({ stored: GREETED });
  await takeServiceAway(offline);
  await offline.goto(longLink);
  await saveDish(offline);
});

/** Made by the sender, and ready to be shared. */
async function openDish(): Promise<Page> {
  const oats = { food_name: "Test oats", weight: 50, macro_mode: "per100", kcal_per_100: 380 };
  const values = { protein_per_100: 13, fat_per_100: 7, carbs_per_100: 60, fiber_per_100: 10 };
  const rows = encodeURIComponent(JSON.stringify([{ ...oats, ...values }]));
  const stored = { "fenmora-hints": { dismissed: ["welcome", "logDishSwipe"] } };
  const page = await openApp({ path: `/add-dish?name=Porridge&fromEntries=${rows}`, stored });
  await press(page, "Next");
  await press(page, "Save Dish");
  await page.getByRole("tablist").getByText("Dishes").click();
  await page.getByText("Porridge").click();
  return page;
}

async function share(page: Page): Promise<string> {
  const link = page.evaluate(
    () =>
      new Promise<string>((resolve) => {
        navigator.clipboard.writeText = (text) => Promise.resolve(resolve(text));
      }),
  );
  await press(page, "Share dish");
  return link;
}

/** Weighs what came before saving it. */
async function saveDish(page: Page) {
  await page.getByRole("button", { name: /^Test oats 190 kcal/ }).click();
  await press(page, "+10g");
  await press(page, "Close");
  await page.getByRole("button", { name: /^Test oats 228 kcal/ }).waitFor();
  await button(page, "Add to dish list").dblclick();
  const dish = page.getByRole("button", { name: /^Porridge 228 kcal/ });
  await dish.waitFor();
  expect(await dish.count()).toBe(1);
}

async function takeServiceAway(page: Page) {
  await page.route("**/v1/**", (route) => route.abort());
}
