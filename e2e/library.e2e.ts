import type { Page } from "playwright-core";
import { closeBrowser, GREETED, openApp } from "./support/browser";
import { press } from "./support/press";
import { drag } from "./support/touch";

afterAll(closeBrowser);

test("a built-in food is found, made one's own and deleted", async () => {
  const page = await openApp({ path: "/food-library", stored: GREETED });
  const failures: Error[] = [];
  page.on("pageerror", (error) => failures.push(error));

  await page.getByText("Your food library is empty.").waitFor();
  await page.getByRole("radio", { name: "System" }).click();
  await press(page, "Filter and sort");
  await page.getByPlaceholder("Search food library").fill("pineapple");
  await press(page, "Apply");
  await swipe(page, "Pineapple", "left");
  await press(page, "Edit");
  await press(page, "Update item");

  await page.getByText("No system foods yet.").or(page.getByText("No foods match")).waitFor();
  await page.getByRole("radio", { name: "My library" }).click();
  await swipe(page, "Pineapple", "right");
  await press(page, "Delete");
  await page.getByText("Your food library is empty.").waitFor();
  expect(failures).toEqual([]);
});

async function swipe(page: Page, food: string, direction: "left" | "right") {
  // Until a sheet has closed, it takes the touch.
  await page.waitForTimeout(600);
  const row = page.getByRole("button", { name: new RegExp(`^${food}`) }).filter({ visible: true });
  const box = await row.boundingBox();
  if (!box) throw new Error(`${food} is not shown`);
  const y = box.y + box.height / 2;
  const [start, end] = direction === "left" ? [300, 100] : [100, 350];
  await drag(page, [
    { x: start, y },
    { x: end, y },
  ]);
}
