import type { Page } from "playwright-core";
import { serveAiServices } from "./support/aiServices";
import { closeBrowser, openApp } from "./support/browser";
import { press } from "./support/press";
import { type PlatformAccount, serveTrainingPlatform } from "./support/trainingPlatform";

afterAll(closeBrowser);

const HINTS = { "fenmora-hints": { dismissed: ["welcome", "trainingPlan"] } };

const ROUTE = `<gpx><trk><name>Forest loop</name><trkseg>
  <trkpt lat="52.0" lon="21.0"><ele>100</ele></trkpt>
  <trkpt lat="52.1" lon="21.0"><ele>180</ele></trkpt>
</trkseg></trk></gpx>`;

test("a coach plans week after week from what was really done", async () => {
  const page = await openApp({
    path: "/ai-providers",
    now: "2026-01-12T12:00+01:00",
    stored: HINTS,
  });
  const replies = ["On Monday you could run.", weekOf("2026-01-13", "2026-01-18")];
  const questions = await serveAiServices(page, {
    apiKey: "ai-key",
    answer: () => {
      const reply = replies.shift();
      if (reply === undefined) throw new Error("Overloaded");
      return reply;
    },
  });
  const platform: PlatformAccount = {
    apiKey: "key",
    athleteId: "i7",
    activities: [],
    calendar: [],
  };
  await serveTrainingPlatform(page, platform);
  const workouts = () =>
    platform.calendar
      .filter(({ category }) => category === "WORKOUT")
      .map(({ start_date_local, name }) => `${start_date_local.slice(0, 10)} ${name}`);
  await connectEverything(page);

  await createPlan(page, "Run the forest loop");
  await press(page, "Generate first week");
  await press(page, "Generate next week");
  await page.getByRole("button", { name: /^Week 1,/ }).click();
  await press(page, "Sync with intervals.icu");
  await page.getByText("Week 1 written to intervals.icu.").waitFor();
  await press(page, "Got it");
  expect(questions[0]?.input).toContain("Forest loop");
  expect(workouts()).toEqual(["2026-01-13 Run", "2026-01-18 Run"]);

  platform.refusesWrites = true;
  replies.push(weekOf("2026-01-14"));
  await press(page, "More actions");
  await press(page, "Regenerate week");
  await press(page, "Regenerate");
  await press(page, "Got it");
  platform.refusesWrites = false;
  await press(page, "Retry writing to intervals.icu");
  await press(page, "Got it");
  expect(workouts()).toEqual(["2026-01-14 Run"]);
  expect(questions).toHaveLength(3);

  await page.clock.setSystemTime("2026-01-18T20:00+01:00");
  await page.goto("/training-plan");
  await page.getByRole("button", { name: /^Week 1,/ }).click();
  await press(page, "Summarize week");
  await page.getByLabel("Additional info for your coach").fill("My knee hurts");
  await press(page, "Summarize week");
  await press(page, "Got it");
  // What was typed is still there.
  await press(page, "Summarize again");
  replies.push("Rest a little more.", weekOf("2026-01-20"));
  await press(page, "Summarize again");
  await page.getByText("Rest a little more.").waitFor();
  await press(page, "Back");
  await press(page, "Generate next week");
  await press(page, "Generate next week");
  await page.getByRole("button", { name: /^Week 2,/ }).waitFor();
  expect(questions[4]?.input).toContain("My knee hurts");
  expect(questions[5]?.input).toContain("Rest a little more.");
});

/** A reply of the coach with a run on each of the days. */
function weekOf(...days: string[]): string {
  const run = { sport: "run", duration_min: 30, intensity: "easy", name: "Run" };
  const sessions = days.map((date) => ({ ...run, date, description: "- run 30m z2 hr" }));
  return JSON.stringify({ week_summary: "Take it easy", sessions });
}

async function connectEverything(page: Page) {
  await press(page, "New provider");
  await page.getByLabel("API Key", { exact: true }).fill("ai-key");
  await press(page, "Verify & Add");
  await press(page, "Got it");
  await page.goto("/settings?tab=integrations");
  await page.getByLabel("API Key", { exact: true }).fill("key");
  await page.getByLabel("Athlete ID", { exact: true }).fill("i7");
  await press(page, "Save & Connect");
  await press(page, "Got it");
}

async function createPlan(page: Page, goal: string) {
  await page.goto("/training-plan-new");
  await page.getByLabel("What are you training for?").fill(goal);
  await press(page, "Next");
  await press(page, "Next");
  await page.getByLabel("Hours per week").fill("5");
  await press(page, "Next");
  const chooser = page.waitForEvent("filechooser");
  await press(page, "Add file");
  const buffer = Buffer.from(ROUTE);
  await (await chooser).setFiles({ name: "loop.gpx", mimeType: "application/gpx+xml", buffer });
  await page.getByText("loop.gpx").waitFor();
  await press(page, "Next");
  await press(page, "Create plan");
}
