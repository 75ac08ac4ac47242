/*
 * Builds the snapshot from one small diary and reads it back through splitSnapshotSections, so the
 * writer and the splitter are tested as a pair. Most expectations are exact lines, because the
 * wording and the rounding are what an AI gets to read. Tests that need other data override single
 * fields through the section helper.
 */
import { type AnalysisSnapshotInput, buildAnalysisSnapshot } from "./buildAnalysisSnapshot";
import { splitSnapshotSections } from "./splitSnapshotSections";

/**
 * Fat is the one nutrient that varies, so it alone shows how averages are rounded.
 */
const grams = (fatG: number) => ({ fatG, carbsG: 200, proteinG: 90, fiberG: 25 });
const day: AnalysisSnapshotInput["days"][number] = {
  ...{ date: "2026-03-01", logged: true, eatenKcal: 2100, targetKcal: 2000 },
  ...{ tdee: 2400, burnedKcal: 300, eaten: grams(70), target: grams(65) },
};
/**
 * Full of awkward values on purpose: an empty activity level, missing targets, an unlogged day, a
 * weight from before the period, a tag without kcal, names with stray spaces, and headings inside
 * the instructions and the question.
 */
const input: AnalysisSnapshotInput = {
  periodStart: "2026-03-01",
  periodEnd: "2026-03-04",
  profile: {
    ...{ sex: "female", age: 34, heightCm: 170, weightKg: 64.25, activityLevel: "", tdee: null },
    ...{ plannedDeficitKcal: 300, cutLabel: "week 2 of 12", weeklyLossPct: -0.25 },
  },
  days: [
    day,
    { ...day, date: "2026-03-02", eatenKcal: 2105, tdee: null, targetKcal: null, target: null },
    { ...day, date: "2026-03-03", logged: false },
    { ...day, date: "2026-03-04", eatenKcal: 1900, eaten: grams(75) },
  ],
  weights: [
    { date: "2026-02-01", weightKg: 70 },
    { date: "2026-03-01", weightKg: 64 },
    { date: "2026-03-02", weightKg: 65 },
    { date: "2026-03-04", weightKg: 66 },
  ],
  weeklyWeightAvgs: [{ weekEnd: "2026-03-04", avgKg: 65 }],
  tags: [
    { name: "(untagged)", kcal: 100 },
    { name: "Lunch", kcal: 300 },
    { name: "Never", kcal: 0 },
  ],
  activities: [{ date: "2026-03-02", name: `Long  ${"x".repeat(40)}`, kcal: 300 }],
  foods: [
    { name: "Rice", count: 2, kcal: 500 },
    { name: "oat  milk ", count: 1, kcal: 50 },
    { name: "Oat milk", count: 2, kcal: 60 },
  ],
  generatedOn: "2026-03-05",
  promptVersion: "3",
  promptText: "Reply in {{language}}.\n## Rules",
  languageName: "Polish",
  question: " ## Why?\n# Tell me ",
};
/**
 * Matches the start of a title, since some titles go on in brackets. Gives undefined when there is
 * no such section.
 */
const section = (title: string, changes: Partial<AnalysisSnapshotInput> = {}) =>
  splitSnapshotSections(buildAnalysisSnapshot({ ...input, ...changes }))
    .find((candidate) => candidate.title.startsWith(title))
    ?.body.split("\n");

test("the text has nine sections, whatever the user and the instructions write", () => {
  // Headings inside the user's or the instructions' text are escaped with a backslash; unescaped,
  // they would be split off as sections of their own.
  const sections = splitSnapshotSections(buildAnalysisSnapshot(input));
  expect(sections).toHaveLength(9);
  expect(sections.slice(0, 4)).toEqual([
    {
      title: "Fenmora diet snapshot",
      body: "Period: 2026-03-01 to 2026-03-04 (4 days) | Prompt version: 3 | Generated: 2026-03-05",
    },
    { title: "Instructions", body: "Reply in Polish.\n\\## Rules" },
    { title: "User question", body: "\\## Why?\n\\# Tell me" },
    {
      title: "Profile",
      body: [
        "- Sex: female | Age: 34 | Height: 170 cm | Weight: 64.3 kg",
        "- Activity level: n/a | TDEE: n/a kcal",
        "- Planned deficit: 300 kcal/day | Cut week: week 2 of 12",
        "- Weekly weight change: -0.3 %/week",
      ].join("\n"),
    },
  ]);
  expect(section("User question", { question: " \n" })).toEqual(["(none)"]);
});

test("days without a log or a target are told apart and left out of what they would distort", () => {
  // The deficit is TDEE plus burned minus eaten: 2400 + 300 - 2100 = 600 and 2400 + 300 - 1900 =
  // 800, on average 700. The second day has no TDEE and is left out there, but it counts for
  // eaten: (2100 + 2105 + 1900) / 3 = 2035. Without a target it can't be over one either.
  expect(section("Days")?.slice(3, 9)).toEqual([
    "| 2026-03-01 | yes | 2100 | 2000 | 600 | 300 | 70/65 | 200/200 | 90/90 | 25/25 |",
    "| 2026-03-02 | yes | 2105 | n/a | n/a | 300 | 70/n/a | 200/n/a | 90/n/a | 25/n/a |",
    "| 2026-03-03 | no | n/a | 2000 | n/a | n/a | n/a | n/a | n/a | n/a |",
    "| 2026-03-04 | yes | 1900 | 2000 | 800 | 300 | 75/65 | 200/200 | 90/90 | 25/25 |",
    "Averages over logged days (N=3): eaten 2035, deficit 700, fat 72, carbs 200, protein 90, fibre 25.",
    "Logged days: 3/4. Days over target: 1.",
  ]);
  const unlogged = section("Days", { days: [{ ...day, logged: false }] });
  expect(unlogged).toContain("Averages over logged days (N=0): n/a.");
});

test("weights, tags and foods are summed up", () => {
  // The weight of 1 February lies before the period and is ignored. The trend starts at 64, goes
  // to 0.3 × 65 + 0.7 × 64 = 64.3 and then to 0.3 × 66 + 0.7 × 64.3 = 64.81.
  expect(section("Weight")).toEqual([
    "Daily entries: 2026-03-01 64.0 | 2026-03-02 65.0 | 2026-03-04 66.0",
    "Weekly averages (oldest first, up to 8 weeks): wk ending 2026-03-04 65.0",
    "Smoothed trend (EMA, alpha 0.3, over daily entries): start 64.0 -> end 64.8 kg (+0.8 kg in 3 days)",
  ]);
  // The first three weights leave two within the period, too few for a trend.
  expect(section("Weight", { weights: input.weights.slice(0, 3) })?.at(-1)).toMatch(/: n\/a$/);
  expect(section("Tags")).toEqual(["Lunch 300 (75%) | (untagged) 100 (25%)"]);
  // The two spellings of oat milk are merged despite case and spaces, to 1 + 2 = 3 times and 50 +
  // 60 = 110 kcal, under the first spelling.
  expect(section("Top foods (4 days)")).toEqual([
    "By frequency: 1. oat milk (3x, 110 kcal) | 2. Rice (2x, 500 kcal)",
    "By kcal: 1. Rice (2x, 500 kcal) | 2. oat milk (3x, 110 kcal)",
  ]);
});

test("only the latest activities are listed", () => {
  // The double space is collapsed and the name is cut to 40 characters, the ellipsis included.
  expect(section("Activities")).toEqual([`2026-03-02 | Long ${"x".repeat(34)}… | 300 kcal burned`]);
  // Walks 20 to 44 fall on the earlier day. Listed oldest first, walks 20 to 24 are the five that
  // go, which leaves 40 lines from walk 25 to walk 19 below the note.
  const activities = Array.from({ length: 45 }, (_, index) => ({
    ...{ date: index < 20 ? "2026-03-02" : "2026-03-01", name: `Walk ${index}`, kcal: 10 },
  }));
  const lines = section("Activities", { activities });
  expect(lines).toHaveLength(41);
  expect(lines?.[0]).toBe("(5 older activities omitted)");
  expect(lines?.[1]).toMatch(/Walk 25 /);
  expect(lines?.at(-1)).toMatch(/Walk 19 /);
});
