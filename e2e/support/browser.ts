import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import { type Browser, type BrowserContextOptions, chromium, type Page } from "playwright-core";

interface AppOptions {
  path?: string;
  /** The device's time when the app starts; it runs on from there. */
  now?: string;
  language?: "en-US" | "pl-PL" | "de-DE";
  colors?: "light" | "dark";
  /** In pixels. */
  size?: { width: number; height: number };
  /** The fields of persisted stores, by their keys, as an earlier start has left them. */
  stored?: Record<string, object>;
}

/** Of a user who doesn't want to see the greeting and the first hints again. */
export const GREETED = {
  "fenmora-hints": { dismissed: ["welcome", "plansTab", "trainingPlan"] },
};

/** How long a busy machine may take for one step. */
const SLOW_MACHINE_MS = 90_000;

let browser: Promise<Browser> | undefined;

/** Opens the app on a phone-sized screen, as a new user unless something is stored. */
export async function openApp(options: AppOptions = {}): Promise<Page> {
  browser ??= chromium.launch({ executablePath: findChromium() });
  const context = await (await browser).newContext(deviceSettings(options));
  if (options.now) await context.clock.install({ time: new Date(options.now) });
  context.setDefaultTimeout(SLOW_MACHINE_MS);
  const page = await context.newPage();
  page.on("pageerror", (error) => console.error("The page failed:", error));
  await page.goto(options.path ?? "/");
  return page;
}

export async function closeBrowser() {
  await (await browser)?.close();
  browser = undefined;
}

function deviceSettings({
  language = "en-US",
  colors = "light",
  size = { width: 412, height: 915 },
  stored = {},
}: AppOptions): BrowserContextOptions {
  const localStorage = Object.entries(stored).map(([name, state]) => ({
    name,
    value: JSON.stringify({ state, version: 0 }),
  }));
  return {
    baseURL: process.env.APP_URL,
    viewport: size,
    colorScheme: colors,
    hasTouch: true,
    isMobile: true,
    locale: language,
    timezoneId: "Europe/Warsaw",
    storageState: { cookies: [], origins: [{ origin: `${process.env.APP_URL}`, localStorage }] },
  };
}

function findChromium(): string {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];
  const folders = (process.env.PATH ?? "").split(delimiter);
  const found = folders.flatMap((folder) => names.map((name) => join(folder, name))).find(canRun);
  if (!found) throw new Error("No Chromium on PATH: install one, or set CHROMIUM_PATH");
  return found;
}

function canRun(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
