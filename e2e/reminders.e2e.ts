import { closeBrowser, GREETED, openApp } from "./support/browser";
import { press } from "./support/press";

afterAll(closeBrowser);

test("a reminder rings and is snoozed; the centre lists what rang while the app was closed", async () => {
  const now = "2026-03-27T07:00+01:00";
  const page = await openApp({ path: "/reminders", now, stored: GREETED });
  await page.context().grantPermissions(["notifications"]);

  await press(page, "Add reminder");
  await page.getByLabel("Label").fill("Drink water");
  await page.getByText("Hourly", { exact: true }).click();
  await press(page, "Save");
  await page.getByText("Every 2 h, 08:00–20:00").waitFor();

  await page.clock.fastForward("01:00:00");
  await press(page, "Snooze 10 min");
  await page.getByText("Snooze 10 min").waitFor({ state: "detached" });
  await page.clock.fastForward("10:00");
  await press(page, "Mark as read");

  await page.goto("about:blank");
  await page.clock.setSystemTime(new Date("2026-03-27T13:00+01:00"));
  await page.goto("/notification-center");
  const times = page.getByText(/^Mar 27, /);
  await times.nth(3).waitFor();
  expect(await times.allTextContents()).toEqual([
    "Mar 27, 12:00 PM",
    "Mar 27, 10:00 AM",
    "Mar 27, 08:10 AM",
    "Mar 27, 08:00 AM",
  ]);
});
