import { serveAiServices } from "./support/aiServices";
import { closeBrowser, GREETED, openApp } from "./support/browser";
import { press } from "./support/press";
import { serveTrainingPlatform } from "./support/trainingPlatform";

afterAll(closeBrowser);

const NOW = "2026-03-27T12:00+01:00";
const SOUP = "food=Soup&weight=300&kcal=100&protein=2&fat=2&carbs=6&fiber=1&mode=per100&locked=1";

test("an AI completes today, and starts again once something is eaten", async () => {
  let whileThinking = async () => {};
  const { page, questions } = await openWithAi(async () => {
    await whileThinking();
    const curd = { name: "Curd", grams: 200, kcal: 190, fat: 8, carbs: 6, protein: 24 };
    return JSON.stringify({ days: [{ date: "2026-03-27", items: [curd] }] });
  });
  await page.goto(`/add-entry?${SOUP}`);
  await press(page, "Add Entry");
  await press(page, "Profile");
  await page.getByText("Edit daily target").click();
  await page.getByLabel("Total calories").fill("2000");
  await press(page, "Save target");

  const openSheet = async () => {
    await press(page, "Profile");
    await page.getByText("Complete today").click();
    await page.getByLabel("Preferences (optional)").waitFor();
  };
  await openSheet();
  await page.getByRole("switch", { name: "Also use external food" }).first().click();
  await press(page, "Propose food");
  await press(page, "Add all to simulation");
  expect(questions[0]?.input).toContain("Remaining to eat: kcal 1700");
  await press(page, "Simulation");
  await page.getByRole("button", { name: /^Curd 190 kcal/ }).waitFor();
  await press(page, "Close");

  await openSheet();
  await page.getByRole("button", { name: /^Curd 190 kcal/ }).click();
  await page.getByRole("button", { name: "Next" }).waitFor();
  await press(page, "Back");

  await openSheet();
  whileThinking = async () => {
    // It lies under the overlay, where a finger can't get at it.
    await page.getByRole("button", { name: "Simulation", exact: true }).dispatchEvent("click");
    await page.getByRole("button", { name: "Share basket" }).waitFor();
    await press(page, "More actions");
    await press(page, "Log everything");
    await page.getByRole("button", { name: "Share basket" }).waitFor({ state: "hidden" });
  };
  await press(page, "More actions");
  await press(page, "Propose food");
  await page.getByText("Proposing food…").waitFor({ state: "hidden" });
  expect(await page.getByText("Plan for the rest of today").count()).toBe(0);
});

test("two weeks of the diary are explained, and shared with the answer", async () => {
  const { page } = await openWithAi(() => "Eat **earlier**.");
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  await page.goto(`/add-entry?${SOUP}&date=2026-03-20`);
  await press(page, "Add Entry");
  await page.getByRole("tablist").getByText("Stats").click();
  await press(page, "More actions");
  await page.getByText("Diet analysis").click();
  await page.getByLabel("What's bothering you?").fill("Why am I tired?");
  await press(page, "Ask AI");
  await press(page, "Open AI answer");
  await page.getByText("Eat earlier.").waitFor();
  await press(page, "Close");
  await press(page, "Share");
  const shared = await page.evaluate(() => navigator.clipboard.readText());
  expect(shared).toContain("\n## User question\nWhy am I tired?\n");
  expect(shared).toContain("| 2026-03-20 | yes | 300 |");
  expect(shared).toMatch(/\n\n## AI answer\n\nEat \*\*earlier\*\*\.$/);
});

test("a note and an analysis of a run are there again later", async () => {
  const { page, questions } = await openWithAi(() => "Well paced.");
  const start_date_local = "2026-03-27T07:00:00";
  await serveTrainingPlatform(page, {
    apiKey: "key",
    athleteId: "i7",
    activities: [{ id: "i70", type: "Run", name: "Morning run", start_date_local, calories: 612 }],
    calendar: [],
  });
  await page.goto("/settings?tab=integrations");
  await page.getByLabel("API Key", { exact: true }).fill("key");
  await page.getByLabel("Athlete ID", { exact: true }).fill("i7");
  await press(page, "Save & Connect");
  await press(page, "Got it");
  await press(page, "Back");
  await press(page, "More actions");
  await page.getByRole("menuitem", { name: "Sync from intervals.icu" }).click();
  await press(page, "Got it");

  await page.getByText("Morning run").click();
  await press(page, "No note yet. Tap to add one.");
  await page.getByLabel("Your note").fill("Heavy legs");
  await press(page, "Save note");
  await press(page, "Open note");
  await press(page, "Cancel");
  const analyze = async () => {
    await press(page, "Analyze");
    await page.getByLabel("Question (optional)").waitFor();
    await press(page, "Analyze");
  };
  let isRefused = true;
  await page.route("**/messages", (route) =>
    isRefused && route.request().method() === "POST" ? route.abort() : route.fallback(),
  );
  await analyze();
  await page.getByText("could not be saved to intervals.icu").waitFor();
  await press(page, "Got it");
  await press(page, "Close");
  isRefused = false;
  await analyze();
  await press(page, "Share answer");
  expect(questions[0]?.input).toContain("Heavy legs");

  await page.reload();
  await page.getByText("Heavy legs").waitFor();
  await page.getByText("Well paced.").waitFor();
});

/** The app of a user who has an AI provider. */
async function openWithAi(answer: () => string | Promise<string>) {
  const page = await openApp({ path: "/ai-providers", now: NOW, stored: GREETED });
  const questions = await serveAiServices(page, { apiKey: "ai-key", answer });
  await press(page, "New provider");
  await page.getByLabel("API Key", { exact: true }).fill("ai-key");
  await press(page, "Verify & Add");
  await page.getByText("Provider added").waitFor();
  return { page, questions };
}
