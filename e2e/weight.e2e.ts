import type { Page } from "playwright-core";
import { closeBrowser, GREETED, openApp } from "./support/browser";
import { press } from "./support/press";

afterAll(closeBrowser);

test("the trend and the profile follow a new weighing", async () => {
  const page = await openApp({ path: "/stats", now: "2026-03-19T12:00+01:00", stored: GREETED });
  await page.getByRole("radio", { name: "Trends" }).click();
  await page.getByText("Log at least 2 entries to see a trend").waitFor();

  await weigh(page, "+0.5kg");
  await weigh(page, "-0.5kg");
  await page.getByText("69.5 kg · −0.5 kg in 8w").waitFor();
  await press(page, "More actions");
  await page.getByText("Profile", { exact: true }).click();
  await page.getByRole("button", { name: "Weight 69.5 kg" }).waitFor();
});

/** The first weighing begins at 70 kg, the next one at the last. */
async function weigh(page: Page, step: string) {
  await press(page, "Add");
  await page.getByText("Add Weight").click();
  await press(page, step);
  await press(page, "Save entry");
}
