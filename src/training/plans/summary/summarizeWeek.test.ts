import { AiProviderError } from "@/ai/providers/AiProviderError";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import { listWeeks } from "@/db/tables/trainingPlans";
import { addSession } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { IntervalsIcuError } from "@/training/intervals/api/IntervalsIcuError";
import { requestIntervals } from "@/training/intervals/api/requestIntervals";
import { generateNextWeek } from "../generation/generateNextWeek";
import { syncWeekToIntervals } from "../intervals/syncWeekToIntervals";
import { parseStoredSummary } from "../stored/weekSummary";
import { FakePlatform } from "../testing/fakePlatform";
import { addPlan, coachReply, planRun } from "../testing/planRun";
import { summarizeWeek } from "./summarizeWeek";
import { toSummarySport } from "./toSummarySport";

jest.mock("@/ai/providers/generateTextWithProvider");
jest.mock("@/training/intervals/api/requestIntervals", () => ({
  ...jest.requireActual("@/training/intervals/api/requestIntervals"),
  requestIntervals: jest.fn(),
}));
const askAi = jest.mocked(generateTextWithProvider);

let db: Database;
let platform: FakePlatform;

const activity = (id: string, day: number, changes = {}) => ({
  ...{ id, name: id, type: "TrailRun", moving_time: 1799, average_heartrate: 140 },
  start_date_local: `2026-01-${day}T08:00:00`,
  ...changes,
});

/** A week with a run on each day from Monday to Thursday. */
beforeEach(async () => {
  jest.spyOn(console, "warn").mockImplementation();
  db = await openAppDatabase();
  await addPlan(db);
  platform = new FakePlatform();
  jest.mocked(requestIntervals).mockImplementation(platform.answer);
  askAi
    .mockReset()
    .mockResolvedValue(coachReply(...[12, 13, 14, 15].map((day) => `2026-01-${day}`)));
  await generateNextWeek(await planRun(db));
  askAi.mockReset().mockResolvedValue(" Well done. ");
});

const summarize = async (extraInfo?: string) =>
  summarizeWeek(await planRun(db, { today: "2026-01-17" }), { extraInfo });

/** "Run 12 done", in the order of the summary. */
const outcomes = async () =>
  (await summarize()).summary.planned.items.map(({ name, status }) => `${name} ${status}`);

describe("with its workouts in the calendar", () => {
  beforeEach(async () => {
    await syncWeekToIntervals(await planRun(db), 1);
    const [first, moved, byHand] = platform.calendar;
    Object.assign(first ?? {}, { paired_activity_id: "a" });
    Object.assign(moved ?? {}, { start_date_local: "2026-01-18T00:00:00" });
    const intervals = { source: "intervals", intervals_id: `${byHand?.id}` } as const;
    await addSession(db, `intervals:${byHand?.id}`, { manualDone: true }, intervals);
    platform.activities = [activity("a", 12)];
  });

  test("a summary knows what was done, moved, done by hand and skipped", async () => {
    expect(await outcomes()).toEqual([
      "Run 12 done",
      "Run 14 done",
      "Run 15 missed",
      "Run 13 planned",
    ]);
  });

  test("a calendar that can't be read is no empty one", async () => {
    platform.refusals = { events: 503 };
    platform.activities.push(activity("b", 15));
    expect(await outcomes()).toEqual([
      "Run 12 done",
      "Run 13 missed",
      "Run 14 done",
      "Run 15 done",
    ]);
  });

  test("workouts that were deleted there are no longer planned", async () => {
    platform.calendar = platform.calendar.slice(0, 1);
    expect(await outcomes()).toEqual(["Run 12 done"]);
  });

  test("what an ended plan has left there only counts when it was done", async () => {
    const [workout] = platform.calendar;
    const left = { ...workout, id: 7, start_date_local: "2026-01-13T00:00:00", name: "Old" };
    platform.calendar = [
      { ...left, external_id: "fenmora-old-w3-0", paired_activity_id: null },
      { ...left, id: 8, external_id: "fenmora-old-w3-1", paired_activity_id: "b" },
      { ...left, id: 9, external_id: "coach-1", paired_activity_id: null },
      { ...left, id: 10, external_id: "fenmora-old-w3-2", paired_activity_id: null },
    ];
    const byHand = { source: "intervals", intervals_id: "10" } as const;
    await addSession(db, "intervals:10", { manualDone: true }, byHand);
    expect(await outcomes()).toEqual(["Old done", "Old missed", "Old done"]);
  });
});

test("a week that was never written is judged by what was done on its days", async () => {
  platform.activities = [
    activity("ride", 12, { type: "Ride" }),
    activity("a", 13),
    activity("b", 13),
  ];
  expect(await outcomes()).toEqual([
    "Run 12 missed",
    "Run 13 done",
    "Run 14 missed",
    "Run 15 missed",
  ]);
});

test("a workout counts once, and no longer when its week was planned again", async () => {
  const sync = async () => syncWeekToIntervals(await planRun(db), 1);
  jest.mocked(requestIntervals).mockImplementation(async (...request) => {
    const reply = await platform.answer(...request);
    if (request[2]?.method === "POST") throw new IntervalsIcuError();
    return reply;
  });
  await expect(sync()).rejects.toMatchObject({ code: "partialWrite" });
  expect(await outcomes()).toHaveLength(4);

  const regenerate = async () => generateNextWeek(await planRun(db), { weekIndex: 1 });
  askAi.mockResolvedValueOnce(coachReply("2026-01-13", "2026-01-16"));
  await regenerate();
  expect(await outcomes()).toEqual(["Run 13 missed", "Run 16 missed"]);

  jest.mocked(requestIntervals).mockImplementation(platform.answer);
  await sync();
  for (const workout of platform.calendar) workout.name = "Old";
  platform.refusals = { "bulk-delete": 503 };
  askAi.mockResolvedValueOnce(coachReply("2026-01-13"));
  await expect(regenerate()).rejects.toMatchObject({ code: "partialWrite" });
  expect(await outcomes()).toEqual(["Run 13 missed"]);
});

test("a summary adds up the last activities, with what was said about them", async () => {
  platform.activities = [
    ...Array.from({ length: 12 }, (_, index) => activity(`old${index}`, 12)),
    activity("long", 14, { moving_time: null, elapsed_time: 3600, average_heartrate: 170 }),
    activity("swim", 13, {
      type: "OpenWaterSwim",
      moving_time: 600,
      distance: 0,
      icu_training_load: 20.4,
    }),
  ];
  platform.chats.long = [
    "[Fenmora note]\n\nold",
    "Nice!",
    "x ".repeat(200),
    "[Fenmora note]\n\nMy  knee\nhurts",
    "[Fenmora analysis]\n\nFast.\n\nVerdict: too hard",
  ];
  const { summary, aiError } = await summarize("Slept badly");
  expect(aiError).toBeNull();
  expect(summary).toMatchObject({
    sessionCount: 12,
    totalMinutes: 10 * 30 + 10 + 60,
    totalLoad: 20,
    avgHr: 145,
    minutesBySport: { run: 360, swim: 10 },
    aiText: "Well done.",
  });
  expect(summary.activities.at(-2)).toMatchObject({ id: "swim", distanceKm: null, load: 20 });
  const comments = summary.activities.at(-1)?.comments;
  expect(comments).toEqual(["Nice!", `${"x ".repeat(149)}x…`, "My knee hurts"]);

  const [, , system, input] = askAi.mock.calls[0] ?? [];
  expect(system).toContain("plain sentences in English:");
  expect(input).toContain("- 2026-01-14 long: <<<DATA\nVerdict: too hard\n>>>");
  expect(input).toContain("information from the athlete:\n<<<DATA\nSlept badly\n>>>");
  const [week] = await listWeeks(db, "p");
  expect(parseStoredSummary(week?.summary_json)).toEqual(summary);
  expect(week?.sessions_json).toContain("Run 12");
});

test("a summary outlives the coach's failure, but not that of intervals.icu", async () => {
  askAi.mockRejectedValue(new AiProviderError("blocked", "No"));
  const { summary, aiError } = await summarize();
  expect(aiError).toMatchObject({ code: "ai", detail: "No", weekIndex: 1 });
  expect(parseStoredSummary((await listWeeks(db, "p"))[0]?.summary_json)).toEqual(summary);

  platform.refusals = { activities: 503 };
  await expect(summarize()).rejects.toMatchObject({ code: "intervals" });
});

test.each([
  ["VirtualRide", "bike"],
  ["Walk", "run"],
  ["CrossFit", "weights"],
  ["Yoga", "other"],
  [null, "other"],
])("%s counts as %s", (type, sport) => {
  expect(toSummarySport(type)).toBe(sport);
});
