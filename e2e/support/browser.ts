import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import { type Browser, type BrowserContextOptions, chromium, type Page } from "playwright-core";

export interface AppOptions {
  path?: string;
  /** The device's time when the app starts; it runs on from there. */
  now?: string;
  language?: "en-US" | "pl-PL" | "de-DE";
  scheme?: "light" | "dark";
  width?: number;
}

let browser: Browser | undefined;

/** Opens the app as a new user on a phone-sized screen. */
export async function openApp(options: AppOptions = {}): Promise<Page> {
  browser ??= await chromium.launch({ executablePath: findChromium() });
  const context = await browser.newContext(deviceSettings(options));
  if (options.now) await context.clock.install({ time: new Date(options.now) });
  const page = await context.newPage();
  page.on("pageerror", (error) => console.error("The page failed:", error));
  await page.goto(`${process.env.APP_URL}${options.path ?? "/"}`);
  return page;
}

export async function closeBrowser() {
  await browser?.close();
  browser = undefined;
}

function deviceSettings({ language, scheme, width }: AppOptions): BrowserContextOptions {
  return {
    viewport: { width: width ?? 412, height: 915 },
    hasTouch: true,
    isMobile: true,
    locale: language ?? "en-US",
    timezoneId: "Europe/Warsaw",
    colorScheme: scheme ?? "light",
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
