import { closeBrowser, GREETED, openApp } from "./support/browser";
import { button, press } from "./support/press";
import { drag } from "./support/touch";

afterAll(closeBrowser);

const NOW = "2026-03-02T12:00+01:00";

test("a logged day is found again, step by step and in the calendar", async () => {
  const soup = "food=Soup&weight=300&kcal=50&protein=2&fat=2&carbs=6&fiber=1&mode=per100&locked=1";
  const path = `/add-entry?${soup}&date=2026-02-27`;
  const page = await openApp({ path, now: NOW, stored: GREETED });
  const logged = page.getByRole("button", { name: /^Soup 150 kcal/ });

  await press(page, "Add Entry");
  await logged.waitFor();
  await press(page, "Next day");
  await page.getByText("Nothing logged yet").waitFor();

  await press(page, "Sat, Feb 28");
  await press(page, "Friday, February 27");
  await logged.waitFor();
  await press(page, "Fri, Feb 27");
  await page.getByRole("link", { name: "Today" }).click();
  await press(page, "Today");
  expect(await button(page, "Tuesday, March 3").isDisabled()).toBe(true);
  expect(await button(page, "Next month").isDisabled()).toBe(true);
});

test("nothing moves on a narrow screen when the eaten gets a fourth digit", async () => {
  const page = await openApp({ now: NOW, size: { width: 240, height: 640 }, stored: GREETED });
  const top = async () => (await button(page, "Macros").boundingBox())?.y;
  const eat = async (kcal: number, total: string) => {
    await page.goto(`/add-entry?food=Soup&weight=100&kcal=${kcal}&mode=per100&locked=1`);
    await press(page, "Add Entry");
    await page.getByText(total, { exact: true }).first().waitFor();
  };
  await eat(600, "600");
  const before = await top();
  await eat(600, "1,200");
  expect(await top()).toBe(before);
});

test("the log of a small screen ends above all that floats over it", async () => {
  const page = await openApp({ now: NOW, size: { width: 360, height: 610 }, stored: GREETED });
  const history = await button(page, "View food history").elementHandle();
  await page.mouse.move(180, 470);
  await page.mouse.wheel(0, 5000);
  await page.waitForTimeout(500);
  const { x = 0, y = 0, width = 0 } = (await history?.boundingBox()) ?? {};
  await page.touchscreen.tap(x + width - 4, y + 4);
  await page.getByRole("heading", { name: "Food history" }).waitFor();
});

test("a drag folds the cards away for a long log, and another one brings them back", async () => {
  // The cards leave the log some room here, but too little.
  const size = { width: 412, height: 685 };
  const path = "/add-entry?food=Soup&weight=100&kcal=100&mode=per100&locked=1";
  const page = await openApp({ path, now: NOW, size, stored: GREETED });
  await press(page, "Add Entry");
  // Not while it is still arriving.
  await page.getByRole("button", { name: /^Soup 100 kcal/ }).click({ trial: true });
  const { y = 0 } = (await button(page, "Macros").boundingBox()) ?? {};
  const isFoldedAfter = async (from: number, to: number) => {
    await drag(page, [
      { x: 200, y: from },
      { x: 200, y: to },
    ]);
    await page.waitForTimeout(600);
    const tabs = await page.getByRole("tablist").boundingBox();
    return tabs !== null && tabs.y >= size.height;
  };
  expect(await isFoldedAfter(y + 40, y - 110)).toBe(true);
  expect(await isFoldedAfter(y - 60, y + 90)).toBe(false);
});
