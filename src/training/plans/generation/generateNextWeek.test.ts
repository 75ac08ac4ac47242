import { AiProviderError } from "@/ai/providers/AiProviderError";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import { endPlan, getPlan, listWeeks } from "@/db/tables/trainingPlans";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { IntervalsIcuError } from "@/training/intervals/api/IntervalsIcuError";
import { requestIntervals } from "@/training/intervals/api/requestIntervals";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { clearWeekFromIntervals } from "../intervals/clearWeekFromIntervals";
import { syncWeekToIntervals } from "../intervals/syncWeekToIntervals";
import { FakePlatform } from "../testing/fakePlatform";
import { addPlan, coachReply, planRun, storedWeek } from "../testing/planRun";
import { createEmptyWeek } from "./createEmptyWeek";
import { type GenerateOptions, generateNextWeek } from "./generateNextWeek";

jest.mock("@/ai/providers/generateTextWithProvider");
jest.mock("@/training/intervals/api/requestIntervals", () => ({
  ...jest.requireActual("@/training/intervals/api/requestIntervals"),
  requestIntervals: jest.fn(),
}));
const askAi = jest.mocked(generateTextWithProvider);

const [MONDAY, TUESDAY, WEDNESDAY, FRIDAY] = [12, 13, 14, 16].map((day) => `2026-01-${day}`) as [
  string,
  string,
  string,
  string,
];

let db: Database;
let platform: FakePlatform;

beforeEach(async () => {
  jest.spyOn(console, "warn").mockImplementation();
  db = await openAppDatabase();
  await addPlan(db);
  platform = new FakePlatform();
  jest.mocked(requestIntervals).mockImplementation(platform.answer);
  askAi.mockReset().mockResolvedValue(coachReply(MONDAY, WEDNESDAY, FRIDAY));
});

const generate = async (options?: GenerateOptions, changes?: Partial<PlanRunContext>) =>
  generateNextWeek(await planRun(db, changes), options);
const currentWeek = async () => (await getPlan(db, "p"))?.current_week;

async function writeFirstWeek() {
  await generate();
  await syncWeekToIntervals(await planRun(db), 1);
}

test("a bad reply goes back to the coach with what is wrong, and the week waits for a sync", async () => {
  askAi.mockResolvedValueOnce("Rest!").mockResolvedValueOnce(coachReply(FRIDAY, MONDAY));
  const stages: string[] = [];
  const result = await generate({}, { onStage: (stage) => stages.push(stage) });

  expect(stages).toEqual(["generating", "retrying"]);
  expect(askAi.mock.calls[1]?.[3]).toMatch(
    /Your previous reply:\nRest!\n\nFix these problems.*\n- response is not valid JSON/,
  );
  expect(result).toMatchObject({ weekIndex: 1, retried: true, reusedAi: false });
  expect(await storedWeek(db, 1)).toMatchObject({
    intervals_status: "not_synced",
    week_summary: "Easy does it",
    sessions: [
      { date: MONDAY, externalId: "fenmora-p-w1-0", eventId: null },
      { date: FRIDAY, externalId: "fenmora-p-w1-1", eventId: null },
    ],
  });
  expect(await currentWeek()).toBe(1);
  expect(platform.writes).toEqual([]);
});

const halfGood = coachReply(MONDAY, "2026-02-01", "2026-02-02");
const lost = new AiProviderError("network", "Lost");

test.each<[string, (string | Error)[], object]>([
  ["two bad replies", ["?", "??"], { code: "parse" }],
  ["a bad reply and a failure", ["?", lost], { code: "ai", detail: "Lost" }],
  ["a failure at once", [lost], { code: "ai" }],
  ["a cancellation", [halfGood, new AiProviderError("cancelled", "")], { code: "cancelled" }],
])("%s store nothing", async (_, replies, error) => {
  for (const reply of replies) {
    askAi.mockImplementationOnce(async () => {
      if (reply instanceof Error) throw reply;
      return reply;
    });
  }
  await expect(generate()).rejects.toMatchObject(error);
  expect(askAi).toHaveBeenCalledTimes(replies.length);
  expect(await listWeeks(db, "p")).toEqual([]);
});

test("a half good reply is kept when the second one is no better", async () => {
  askAi.mockResolvedValueOnce(halfGood).mockResolvedValueOnce("?");
  const { dropped, sessions, warnings } = await generate();
  expect([dropped, sessions.length, warnings[0]]).toEqual([
    2,
    1,
    "retry failed, kept the first reply",
  ]);
});

test("a week planned again keeps its past days, and a refused write needs no coach", async () => {
  await writeFirstWeek();
  askAi.mockResolvedValue(coachReply(WEDNESDAY, "2026-01-17", "2026-01-18"));
  platform.refusals = { bulk: 503 };
  await expect(generate({ weekIndex: 1 }, { today: TUESDAY })).rejects.toMatchObject({
    code: "partialWrite",
    detail: "intervals.icu request failed: 503",
  });
  expect(await storedWeek(db, 1)).toMatchObject({ intervals_status: "failed" });
  // The old workouts had to go first, since the new ones may have their ids.
  expect(platform.workouts()).toEqual({ "fenmora-p-w1-0": "2026-01-12 Run 12" });

  platform.refusals = {};
  askAi.mockClear();
  const result = await generate({}, { provider: null, today: TUESDAY });
  expect(result).toMatchObject({ weekIndex: 1, reusedAi: true });
  expect(askAi).not.toHaveBeenCalled();
  expect(platform.workouts()).toEqual({
    "fenmora-p-w1-0": "2026-01-12 Run 12",
    "fenmora-p-w1-1": "2026-01-14 Run 14",
    "fenmora-p-w1-2": "2026-01-17 Run 17",
    "fenmora-p-w1-3": "2026-01-18 Run 18",
  });
  const week = await storedWeek(db, 1);
  expect(week?.intervals_status).toBe("ok");
  expect(week?.sessions.map(({ eventId }) => Number(eventId))).toEqual(
    platform.calendar.map(({ id }) => id),
  );
});

test.each([
  [
    "the same account",
    (): FakePlatform => platform,
    ["deleted 2", "created 2"],
    ["12", "16", "18"],
  ],
  ["another account", () => new FakePlatform(), ["created 2"], ["16", "18"]],
])("a plan goes on without intervals.icu, and later %s gets once what is due", async (...row) => {
  const [, connect, writes, days] = row;
  await writeFirstWeek();
  platform.refusals = { "bulk-delete": 503 };
  const refused = generate({ weekIndex: 1 }, { today: TUESDAY });
  await expect(refused).rejects.toMatchObject({ code: "partialWrite" });

  const offline = { today: WEDNESDAY, intervals: null };
  askAi.mockResolvedValue(coachReply(FRIDAY, "2026-01-18"));
  await generate({ weekIndex: 1 }, offline);
  expect(await createEmptyWeek(await planRun(db, offline))).toBe(2);
  askAi.mockResolvedValue(coachReply("2026-01-26"));
  expect(await generate({}, offline)).toMatchObject({ weekIndex: 3 });

  platform = connect();
  Object.assign(platform, { refusals: {}, writes: [] });
  jest.mocked(requestIntervals).mockImplementation(platform.answer);
  expect(await generate({}, { today: WEDNESDAY })).toMatchObject({ weekIndex: 1, reusedAi: true });
  askAi.mockResolvedValue(coachReply("2026-02-02"));
  expect(await generate({}, { today: WEDNESDAY })).toMatchObject({ weekIndex: 4 });
  expect(platform.writes).toEqual(writes);
  expect(Object.values(platform.workouts())).toEqual(
    days.map((day) => `2026-01-${day} Run ${day}`),
  );
});

const sync = async () => syncWeekToIntervals(await planRun(db), 1);

test.each<[string, () => Promise<unknown>, object]>([
  [
    "planned again",
    async () => {
      askAi.mockResolvedValue(coachReply(TUESDAY));
      await generate({ weekIndex: 1 });
      await sync();
    },
    { "fenmora-p-w1-0": "2026-01-13 Run 13" },
  ],
  [
    "planned again and written later",
    async () => {
      askAi.mockResolvedValue(coachReply(MONDAY, TUESDAY, "2026-01-18"));
      await generate({ weekIndex: 1 });
      await syncWeekToIntervals(await planRun(db, { today: WEDNESDAY }), 1);
    },
    { "fenmora-p-w1-0": "2026-01-12 Run 12", "fenmora-p-w1-2": "2026-01-18 Run 18" },
  ],
  ["made empty", async () => createEmptyWeek(await planRun(db), { weekIndex: 1 }), {}],
  [
    "made empty, though the calendar can't be read at first",
    async () => {
      platform.refusals = { events: 503 };
      jest.spyOn(console, "warn").mockImplementationOnce(() => {});
      await createEmptyWeek(await planRun(db), { weekIndex: 1 });
      platform.refusals = {};
      await generate();
    },
    {},
  ],
])("a week whose write had no answer leaves nothing over when it is %s", async (_, act, left) => {
  await generate();
  jest.mocked(requestIntervals).mockImplementation(async (...request) => {
    const reply = await platform.answer(...request);
    if (request[2]?.method === "POST") throw new IntervalsIcuError();
    return reply;
  });
  await expect(sync()).rejects.toMatchObject({ code: "partialWrite" });
  expect(platform.calendar).toHaveLength(3);

  jest.mocked(requestIntervals).mockImplementation(platform.answer);
  await act();
  expect(platform.workouts()).toEqual(left);
});

test("emptying a week is finished before another one is planned", async () => {
  await writeFirstWeek();
  platform.refusals = { "bulk-delete": 503 };
  await expect(
    createEmptyWeek(await planRun(db, { today: TUESDAY }), { weekIndex: 1 }),
  ).rejects.toMatchObject({ code: "partialWrite" });
  expect(await storedWeek(db, 1)).toMatchObject({
    intervals_status: "failed",
    sessions: [{ date: MONDAY }],
  });

  platform.refusals = {};
  const offline = await planRun(db, { today: TUESDAY, intervals: null });
  await createEmptyWeek(offline, { weekIndex: 1 });
  expect(await generate({}, { today: TUESDAY })).toMatchObject({ weekIndex: 1, reusedAi: true });
  expect(platform.workouts()).toEqual({ "fenmora-p-w1-0": "2026-01-12 Run 12" });
  expect(await storedWeek(db, 1)).not.toHaveProperty("pending_delete_event_ids");

  askAi.mockResolvedValue(coachReply("2026-01-19"));
  expect(await generate({}, { today: "2026-01-18" })).toMatchObject({ weekIndex: 2 });
});

test("a week stays as it is when its emptying is cancelled", async () => {
  await generate();
  const before = await storedWeek(db, 1);
  const run = await planRun(db, { signal: AbortSignal.abort() });
  await expect(createEmptyWeek(run, { weekIndex: 1 })).rejects.toMatchObject({ code: "cancelled" });
  expect(await storedWeek(db, 1)).toEqual(before);
});

test("a week leaves the calendar from today on and can come back", async () => {
  await writeFirstWeek();
  const run = await planRun(db, { today: WEDNESDAY });
  await clearWeekFromIntervals(run, 1);
  expect(platform.workouts()).toEqual({ "fenmora-p-w1-0": "2026-01-12 Run 12" });
  expect(await storedWeek(db, 1)).toMatchObject({ intervals_status: "not_synced" });

  await syncWeekToIntervals(run, 1);
  expect(Object.keys(platform.workouts())).toHaveLength(3);
  // What the user deletes there is no obstacle.
  platform.calendar = [];
  await clearWeekFromIntervals(run, 1);
  await generate({ weekIndex: 1 }, { intervals: null });
  expect(await storedWeek(db, 1)).toMatchObject({ intervals_status: "not_synced" });
});

test("workouts say what they will burn once similar ones are known", async () => {
  platform.activities = [1, 2, 3].map((id) => ({
    ...{ id, type: "Run", moving_time: 1800, calories: 300 },
    start_date_local: "2026-01-05T08:00:00",
  }));
  await writeFirstWeek();
  expect(platform.calendar[0]?.description).toBe(
    "- run 30m z2 hr\n\nEST_KCAL: 300\nEST_CARB_PCT: 100\nEST_CARB_NOTE: assumed",
  );

  // The user knows better what they burned.
  for (const id of ["intervals-1", "intervals-2", "intervals-3"]) {
    await addEntry(db, { id, date: "2026-01-05", entry_type: "activity", kcal: 200, carbs_g: 25 });
  }
  await clearWeekFromIntervals(await planRun(db), 1);
  await syncWeekToIntervals(await planRun(db), 1);
  expect(platform.calendar[0]?.description).toBe(
    "- run 30m z2 hr\n\nEST_KCAL: 200\nEST_CARB_PCT: 50",
  );
});

test.each([
  [MONDAY, "1.7"],
  // Half an hour on a Friday says nothing about a full week.
  [FRIDAY, "5.1"],
])("after a first week from %s the second one has about %s hours", async (start_date, hours) => {
  await db.run("UPDATE training_plans SET start_date = ?", [start_date]);
  await generate();
  askAi.mockClear().mockResolvedValue(coachReply("2026-01-19"));
  await generate({}, { today: "2026-01-18" });
  expect(askAi.mock.calls[0]?.[3]).toContain(`Volume target for this week: about ${hours} hours`);
});

test("what a run lacks is told before the coach is asked", async () => {
  await expect(generate({}, { provider: null })).rejects.toMatchObject({ code: "noProvider" });
  await writeFirstWeek();
  askAi.mockClear();
  const offline = { intervals: null };
  await expect(generate({ weekIndex: 1 }, offline)).rejects.toMatchObject({ code: "noIntervals" });
  await expect(syncWeekToIntervals(await planRun(db), 5)).rejects.toMatchObject({ code: "noWeek" });
  await endPlan(db, "p");
  await expect(generate()).rejects.toMatchObject({ code: "planEnded" });
  expect(askAi).not.toHaveBeenCalled();
});

test("a plan that another phone ends during the request gets no week, and the calendar nothing", async () => {
  await writeFirstWeek();
  const before = [await storedWeek(db, 1), [...platform.calendar]];
  askAi.mockImplementation(async () => {
    await endPlan(db, "p");
    return coachReply("2026-01-14");
  });
  await expect(generate({ weekIndex: 1 })).rejects.toMatchObject({ code: "planEnded" });
  expect([await storedWeek(db, 1), platform.calendar]).toEqual(before);
});
