import type { Page } from "playwright-core";
import { closeBrowser, GREETED, openApp } from "./support/browser";
import { serveTrainingPlatform } from "./support/trainingPlatform";

afterAll(closeBrowser);

test("the day's training comes over from intervals.icu", async () => {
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

  await press(page, "More actions");
  await page.getByText("Sync from intervals.icu").click();
  await page.getByText("Synced 1 activity from intervals.icu").waitFor();
  await press(page, "Got it");
  await page.getByText("Long ride").waitFor();
  await page.getByText("Morning run").click();
  await page.getByText("31:05").waitFor();
});

function press(page: Page, name: string) {
  return page.getByRole("button", { name, exact: true }).filter({ visible: true }).last().click();
}
