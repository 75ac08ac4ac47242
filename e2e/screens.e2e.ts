import type { Page } from "playwright-core";
import { closeBrowser, GREETED, openApp } from "./support/browser";

afterAll(closeBrowser);

const title = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });
/** The Today screen's title is the way to other days. */
const dashboard = (page: Page) => page.getByRole("button", { name: "Today", exact: true });
const tab = (page: Page, name: string) =>
  page.getByRole("tablist").getByText(name, { exact: true });

test("the add button offers what the tab in front wants, and keeps a note", async () => {
  const page = await openApp({ stored: GREETED });
  const add = page.getByRole("button", { name: "Add", exact: true });
  const lastOffer = () =>
    page
      .getByText(/^(Add|Create) \w+$/)
      .last()
      .textContent();
  await add.click();
  await page.getByText("Add Food").waitFor();
  expect(await lastOffer()).toBe("Add Food");
  await page.getByText("Add Note").click();
  await page.getByLabel("Type your note here").fill("Buy oats");
  await page.getByRole("button", { name: "Save" }).click();

  await tab(page, "Dishes").click();
  await title(page, "Dishes").waitFor();
  await add.click();
  await page.getByText("Create Dish").waitFor();
  expect(await lastOffer()).toBe("Create Dish");
  await page.getByRole("button", { name: "Add event" }).click();
  await title(page, "Events").waitFor();
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();

  await tab(page, "Stats").click();
  await title(page, "Stats").waitFor();
  await add.click({ delay: 500 });
  await page.getByText("Buy oats").waitFor();
});

test("a double tap does what a single one does", async () => {
  const page = await openApp({ stored: GREETED });
  const doubleTap = async (name: string) => {
    const button = page.getByRole("button", { name, exact: true });
    const box = await button.boundingBox();
    if (!box) throw new Error(`${name} is not on screen`);
    await button.tap();
    await page.waitForTimeout(100);
    await page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
    await page.waitForTimeout(500);
  };
  await dashboard(page).waitFor();
  await doubleTap("More actions");
  await page.getByRole("menuitem", { name: "Notifications" }).click();
  await title(page, "Notifications").waitFor();
  await page.getByRole("button", { name: "More actions" }).click();
  await page.getByRole("menuitem", { name: "Settings" }).click();
  await title(page, "Settings").waitFor();
  await doubleTap("Back");
  await title(page, "Notifications").waitFor();
  await page.getByRole("button", { name: "Back" }).click();

  await dashboard(page).waitFor();
  await doubleTap("Add");
  await page.getByText("Add Food").waitFor();
  expect(new URL(page.url()).pathname).toBe("/");

  await page.goto("/dev/ui?section=Overlays");
  await doubleTap("Confirm");
  await title(page, "Delete entry").waitFor();
});

test("a title stays where it is, and free, while the app talks to a server", async () => {
  const size = { width: 360, height: 640 };
  const page = await openApp({ path: "/events", size, stored: GREETED });
  await page.getByText("No events yet").waitFor();
  let answer = async () => {};
  await page.route("https://slow.example/", (route) => {
    answer = () => route.abort();
  });
  await page.evaluate(() => void fetch("https://slow.example/").catch(() => {}));

  const spinner = page.locator("[role=progressbar]").first();
  const { x = 0, width = 0 } = (await spinner.boundingBox()) ?? {};
  const place = await title(page, "Events").boundingBox();
  expect(x + width).toBeLessThan(place?.x ?? 0);
  await answer();
  await spinner.waitFor({ state: "detached" });
  expect(await title(page, "Events").boundingBox()).toEqual(place);
});

test("the Tab key leads only through what is in front", async () => {
  const page = await openApp({ stored: GREETED });
  const menu = page.getByRole("button", { name: "More actions" });
  const countStrays = async () => {
    let strays = 0;
    for (let presses = 0; presses < 30; presses++) {
      await page.keyboard.press("Tab");
      strays += await page.locator("[aria-hidden=true] :focus").count();
    }
    return strays;
  };
  await tab(page, "Dishes").click();
  await title(page, "Dishes").waitFor();
  await tab(page, "Dashboard").click();
  await dashboard(page).waitFor();
  expect(await countStrays()).toBe(0);

  await menu.press("Enter");
  await page.locator("[role=menuitem]:focus").waitFor();
  expect(await countStrays()).toBe(0);
  await page.keyboard.press("Escape");
  await menu.and(page.locator(":focus")).waitFor();

  await dashboard(page).click();
  await page.getByRole("dialog").waitFor();
  expect(await countStrays()).toBe(0);
  const backdrop = page.getByRole("dialog").locator("button[aria-hidden=true]");
  await backdrop.click({ position: { x: 200, y: 40 } });
  await backdrop.waitFor({ state: "detached" });
});
