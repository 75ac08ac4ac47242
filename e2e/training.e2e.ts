import type { Locator, Page } from "playwright-core";
import { closeBrowser, GREETED, openApp } from "./support/browser";
import { press } from "./support/press";
import { drag } from "./support/touch";
import { serveTrainingPlatform } from "./support/trainingPlatform";

afterAll(closeBrowser);

test("training comes over from intervals.icu, and what it burns may be eaten", async () => {
  const now = "2026-03-27T12:00+01:00";
  const page = await openApp({ path: "/settings?tab=integrations", now, stored: GREETED });
  await serveTrainingPlatform(page, {
    apiKey: "key",
    athleteId: "i7",
    activities: [
      {
        id: "i70",
        type: "Run",
        name: "Morning run",
        start_date_local: "2026-03-27T07:00:00",
        calories: 612,
        moving_time: 1865,
      },
    ],
    calendar: [
      {
        id: 1,
        category: "WORKOUT",
        type: "Ride",
        name: "Long ride",
        start_date_local: "2026-03-27T00:00:00",
      },
    ],
  });

  await page.getByLabel("API Key", { exact: true }).fill("key");
  await page.getByLabel("Athlete ID", { exact: true }).fill("i7");
  await press(page, "Save & Connect");
  await page.getByText("Connected to intervals.icu").waitFor();
  await press(page, "Got it");
  await press(page, "Back");

  await press(page, "Profile");
  await page.getByText("Edit daily target").click();
  await page.getByLabel("Total calories").fill("2000");
  await press(page, "Save target");
  await page.getByText("of 2,000 kcal").waitFor();

  await press(page, "More actions");
  await page.getByRole("menuitem", { name: "Sync from intervals.icu" }).click();
  await page.getByText("Synced 1 activity from intervals.icu").waitFor();
  await press(page, "Got it");
  await page.getByText("of 2,612 kcal").waitFor();
  await page.getByText("Morning run").click();
  await page.getByText("31:05").waitFor();
  await press(page, "Back");

  await page.getByText("Long ride").click();
  // The dashboard still shows it too, behind the sessions.
  await swipeLeft(page, page.getByText("Long ride").filter({ visible: true }).nth(1));
  await press(page, "Mark done");
  await page.getByLabel("Kcal burned").fill("400");
  await press(page, "Save");
  await page.getByText("Done", { exact: true }).waitFor();
  await page.getByText("Dashboard").click();
  await page.getByText("of 3,012 kcal").waitFor();
});

async function swipeLeft(page: Page, row: Locator) {
  // Not while it is still arriving.
  await row.click({ trial: true });
  const { x, y } = (await row.boundingBox()) ?? { x: 0, y: 0 };
  await drag(page, [
    { x: x + 250, y },
    { x: x + 100, y },
  ]);
}
