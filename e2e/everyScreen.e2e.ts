import { readdir, readFile } from "node:fs/promises";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { en } from "../src/i18n/en/en";
import { pl } from "../src/i18n/pl/pl";
import { closeBrowser, openApp } from "./support/browser";
import { press } from "./support/press";
import { sampleBackup } from "./support/sampleBackup";

/**
 * By their routes: the address that opens a screen with the backup's data, for each screen that reads
 * parameters, and a text that it shows of them. Other screens need not stand here.
 */
const SCREENS: Record<string, [address: string, text?: string]> = {
  "/activity-detail": ["/activity-detail?id=run", "Morning run"],
  "/add-activity": ["/add-activity?id=run&description=Morning%20run&kcal=520", "Morning run"],
  "/add-dish": ["/add-dish?id=stew", "Lentils"],
  "/add-entry": ["/add-entry?id=oats-2026-03-27&food=Oats&weight=100&kcal=370", "Oats"],
  "/add-weight": ["/add-weight?id=weight-3&date=2026-03-27&weight=78.2"],
  "/ai-estimate": ["/ai-estimate?date=2026-03-26"],
  "/daily-target": ["/daily-target?date=2026-03-26&tdee=2400&currentKcal=2100&weightKg=78", "2100"],
  "/dishes": ["/dishes", "Stew"],
  "/entry-detail": ["/entry-detail?id=oats-2026-03-27&name=Oats&kcal=370&quantity=100", "Oats"],
  "/events": ["/events?tab=sessions", "Long run"],
  "/food-library": ["/food-library", "Rye bread"],
  "/history": ["/history", "Stew"],
  "/import": ["/import?date=2026-03-26"],
  "/log-dish": ["/log-dish?dishId=stew", "Lentils"],
  "/manage-tags": ["/manage-tags", "Lunch"],
  "/reminders": ["/reminders", "Drink water"],
  "/s/[id]": ["/s/NotThere"],
  "/scan-barcode": ["/scan-barcode?codeOnly=1"],
  "/settings": ["/settings?tab=integrations", "intervals.icu"],
  "/training-plan": ["/training-plan?planId=spring", "Mar"],
  "/training-plan-new": ["/training-plan-new", "City marathon"],
  "/training-plan-week": ["/training-plan-week?planId=spring&weekId=week-2", "Easy run"],
  "/training-plans": ["/training-plans", "Run for an hour"],
  "/verify": ["/verify?userId=me"],
};
const LEADING_TO_TODAY = ["/", "/+not-found", "/add", "/seed"];
const WITHOUT_TITLE = ["/scan-barcode"];

const HINTS = ["welcome", "logDishSwipe", "plansTab", "trainingPlan", "planDetail"];

afterAll(closeBrowser);

test.concurrent.each([
  { texts: en, language: "en-US", colors: "light", size: { width: 412, height: 915 } },
  { texts: pl, language: "pl-PL", colors: "dark", size: { width: 360, height: 640 } },
] as const)(
  "every screen opens with a user's data and leads back to Today ($language)",
  async ({ texts, ...device }) => {
    const routes = await listRoutes();
    const page = await openApp({
      ...device,
      path: "/settings?tab=data",
      now: "2026-03-27T12:00+01:00",
      stored: { "fenmora-hints": { dismissed: HINTS } },
    });
    const walk = async () => {
      await restoreSample(page, texts);
      for (const route of routes) await visit(page, route, texts);
    };
    await Promise.race([walk(), failOnLoggedError(page)]);
  },
);

async function listRoutes(): Promise<string[]> {
  const files = await readdir(join(__dirname, "../routes"), { recursive: true });
  const screens = files.filter((file) => file.endsWith(".tsx") && !/^dev\/|_layout/.test(file));
  return Promise.all(
    screens.map(async (file) => {
      const route = `/${file.replace(/\(\w+\)\/|(index)?\.tsx$/g, "")}`;
      if (SCREENS[route] || !(await readsParameters(file))) return route;
      throw new Error(
        `The screen of ${route} reads parameters: add an address with them to SCREENS`,
      );
    }),
  );
}

async function readsParameters(file: string): Promise<boolean> {
  const route = await readFile(join(__dirname, "../routes", file), "utf8");
  const [, screen] = / from "@\/(.*)"/.exec(route) ?? [];
  const code = screen && (await readFile(join(__dirname, "../src", `${screen}.tsx`), "utf8"));
  return file.includes("[") || Boolean(code?.includes("useRouteParams()"));
}

/** Rejects when the app logs that something went wrong. */
function failOnLoggedError(page: Page): Promise<never> {
  return new Promise((_, reject) => {
    const fail = (text: string) => reject(new Error(`${page.url()} logged: ${text}`));
    page.on("pageerror", (error) => fail(`${error}`));
    page.on("console", (message) => {
      const isFailure = message.type() === "error" || / failed\b/.test(message.text());
      if (isFailure) fail(message.text());
    });
  });
}

async function restoreSample(page: Page, { settings, ...texts }: typeof en | typeof pl) {
  const chooser = page.waitForEvent("filechooser");
  await press(page, settings.importData);
  const buffer = Buffer.from(JSON.stringify(sampleBackup));
  await (await chooser).setFiles({ name: "backup.json", mimeType: "application/json", buffer });
  await page.getByText(settings.selectImportTitle).waitFor();
  await press(page, settings.importData);
  await press(page, settings.importConfirmButton);
  await seeToday(page, texts.today.todayLabel);
}

async function visit(page: Page, route: string, { common, tabs, today }: typeof en | typeof pl) {
  const [address, text] = SCREENS[route] ?? [route];
  try {
    await page.goto(address);
    if (!LEADING_TO_TODAY.includes(route)) {
      if (!WITHOUT_TITLE.includes(route)) await page.getByRole("heading").first().waitFor();
      if (text)
        await page
          .getByText(text)
          .or(page.locator(`input[value="${text}"]`))
          .first()
          .waitFor();
      expect(await page.getByRole("button", { name: common.tryAgain }).count()).toBe(0);
      const back = page.getByRole("button", {
        name: new RegExp(`^(${common.back}|${common.close})$`),
      });
      await back.or(page.getByRole("tablist").getByText(tabs.today)).first().click();
    }
    await seeToday(page, today.todayLabel);
  } catch (error) {
    throw new Error(`${address}: ${error}`);
  }
}

/** With what was logged there: whatever the last screen still read has been read by then. */
async function seeToday(page: Page, title: string) {
  await page.getByRole("button", { name: title, exact: true }).waitFor();
  await page.getByText("Stew").first().waitFor();
}
