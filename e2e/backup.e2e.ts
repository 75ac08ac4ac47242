import { readFile, writeFile } from "node:fs/promises";
import type { Page } from "playwright-core";
import { closeBrowser, GREETED, openApp } from "./support/browser";
import { press } from "./support/press";

afterAll(closeBrowser);

test("an exported file brings the day back after a reset of the app", async () => {
  const soup = "food=Soup&weight=300&kcal=50&protein=2&fat=2&carbs=6&fiber=1&mode=per100&locked=1";
  const now = "2026-03-27T08:00+01:00";
  const page = await openApp({ path: `/add-entry?${soup}`, now, stored: GREETED });
  const logged = page.getByRole("button", { name: /^Soup 150 kcal/ });
  await press(page, "Add Entry");
  await logged.waitFor();

  await openData(page);
  await press(page, "Export Data");
  await page.getByText("What to export").waitFor();
  const download = page.waitForEvent("download");
  await press(page, "Export Data");
  const exported = await download;
  expect(exported.suggestedFilename()).toBe("fenmora-backup-2026-03-27.json");
  const file = await exported.path();

  await press(page, "More actions");
  await page.getByRole("menuitem", { name: "Reset…" }).click();
  await page.getByRole("button", { name: /^Reset app/ }).click();
  await press(page, "Reset everything");
  await page.getByText("Nothing logged yet").waitFor();

  await openData(page);
  const damaged = `${file}-damaged`;
  await writeFile(damaged, (await readFile(file, "utf8")).replace('"kcal": 150', '"kcal": "150"'));
  await restore(page, damaged);
  await page.getByText("“Log History” could not be restored. Your data was not changed.").waitFor();
  await restore(page, file);
  await logged.waitFor();
});

async function openData(page: Page) {
  await press(page, "More actions");
  await page.getByRole("menuitem", { name: "Settings" }).click();
  await page.getByRole("radio", { name: "Data" }).click();
}

async function restore(page: Page, file: string) {
  const chooser = page.waitForEvent("filechooser");
  await press(page, "Import Data");
  await (await chooser).setFiles(file);
  await page.getByText("What to import").waitFor();
  await press(page, "Import Data");
  await press(page, "Import & Replace");
}
