import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import { getDayEntries } from "@/db/tables/entries";
import {
  getEventById,
  listSessionsOnDate,
  listUpcomingSessions,
  setSessionEstOverride,
  setSessionManualDone,
} from "@/db/tables/events";
import {
  getReminderById,
  softDeleteTrainingPlanReminder,
  updateReminderRow,
} from "@/db/tables/reminders";
import { endPlan, getPlan, listPlans, listWeeks } from "@/db/tables/trainingPlans";
import { addSession } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { files } from "@/platform/files/files";
import { notifications } from "@/platform/notifications/notifications";
import { setNotificationPermission } from "@/platform/notifications/notifications.memory";
import { requestIntervals } from "@/training/intervals/api/requestIntervals";
import { pullCalendar } from "@/training/intervals/pullCalendar";
import { createEmptyWeek } from "../generation/createEmptyWeek";
import { generateNextWeek } from "../generation/generateNextWeek";
import { clearWeekFromIntervals } from "../intervals/clearWeekFromIntervals";
import { syncWeekToIntervals } from "../intervals/syncWeekToIntervals";
import { FakePlatform } from "../testing/fakePlatform";
import { addPlan, coachReply, planRun, storedWeek } from "../testing/planRun";
import { deleteFilesOfDeletedPlans, deleteTrainingPlan } from "./deleteTrainingPlan";
import { endTrainingPlan } from "./endTrainingPlan";
import { ensureTrainingPlanReminder, startTrainingPlanReminder } from "./planReminder";
import { removePlanWorkouts } from "./removePlanWorkouts";
import { pushPlanSeasonEnd, pushPlanSeasonStart } from "./seasonMarkers";
import { trimEndedPlans } from "./trimEndedPlans";

jest.mock("@/ai/providers/generateTextWithProvider");
jest.mock("@/training/intervals/api/requestIntervals", () => ({
  ...jest.requireActual("@/training/intervals/api/requestIntervals"),
  requestIntervals: jest.fn(),
}));

const credentials = { apiKey: "key", athleteId: "i1" };
const REMINDER = "training-plan-p";

let db: Database;
let platform: FakePlatform;

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date("2026-01-13T10:00"), doNotFake: ["setImmediate"] });
  jest.spyOn(console, "warn").mockImplementation();
  setNotificationPermission(true);
  db = await openAppDatabase();
  await addPlan(db);
  platform = new FakePlatform();
  jest.mocked(requestIntervals).mockImplementation(platform.answer);
});
afterEach(() => jest.useRealTimers());

const plan = async () => {
  const stored = await getPlan(db, "p");
  if (!stored) throw new Error("The plan is gone");
  return stored;
};
const scheduled = async () => (await notifications.scheduled()).map(({ identifier }) => identifier);

/** A first week with a run on each day, in both calendars. */
async function writeWeek(...days: string[]) {
  jest.mocked(generateTextWithProvider).mockResolvedValue(coachReply(...days));
  await generateNextWeek(await planRun(db));
  await syncWeekToIntervals(await planRun(db), 1);
  for (const { id, start_date_local } of platform.calendar) {
    const date = start_date_local.slice(0, 10);
    const row = { source: "intervals", intervals_id: `${id}`, date } as const;
    await addSession(db, `intervals:${id}`, {}, row);
  }
}

test("an active plan has its reminder, which comes back without a question", async () => {
  await startTrainingPlanReminder(db, "p");
  expect(await getReminderById(db, REMINDER)).toMatchObject({ hour: 19, weekdays: [7] });
  expect(await scheduled()).toEqual([`reminder-${REMINDER}-7`]);

  await updateReminderRow(db, REMINDER, { enabled: false });
  expect(await ensureTrainingPlanReminder(db, await plan())).toBe(REMINDER);
  expect(await getReminderById(db, REMINDER)).toMatchObject({ enabled: false });

  await softDeleteTrainingPlanReminder(db, REMINDER);
  await notifications.cancel(`reminder-${REMINDER}-7`);
  setNotificationPermission(false, true);
  await ensureTrainingPlanReminder(db, await plan());
  expect(await getReminderById(db, REMINDER)).toMatchObject({ enabled: true });
  expect([await notifications.isPermitted(), await scheduled()]).toEqual([false, []]);
});

test("an ended plan has no reminder, whoever opens it", async () => {
  await startTrainingPlanReminder(db, "p");
  const opened = await plan();
  await Promise.all([endTrainingPlan(db, opened), ensureTrainingPlanReminder(db, opened)]);
  expect(await ensureTrainingPlanReminder(db, opened)).toBeNull();
  expect(await plan()).toMatchObject({ status: "ended", reminder_id: null });
  expect([await getReminderById(db, REMINDER), await scheduled()]).toEqual([null, []]);
});

test("the workouts of an ended plan go, also when the user has deleted some already", async () => {
  await writeWeek("2026-01-12", "2026-01-14", "2026-01-16", "2026-01-18");
  const remove = async () =>
    removePlanWorkouts({ db, plan: await plan(), credentials, today: "2026-01-13" });
  await expect(remove()).rejects.toThrow("Only the workouts of an ended plan can be removed");
  await endTrainingPlan(db, await plan());

  const [past, deletedThere] = platform.calendar;
  platform.calendar = platform.calendar.filter((item) => item !== deletedThere);
  platform.refusals = { "bulk-delete": 503 };
  await expect(remove()).rejects.toThrow("503");
  expect(await listUpcomingSessions(db, "2026-01-13")).toHaveLength(3);

  platform.refusals = {};
  expect(await remove()).toBe(3);
  expect(platform.calendar).toEqual([past]);
  expect(await listUpcomingSessions(db, "2026-01-01")).toMatchObject([{ date: "2026-01-12" }]);
  const sessions = (await storedWeek(db, 1))?.sessions ?? [];
  expect(sessions.map(({ eventId }) => eventId)).toEqual([`${past?.id}`, null, null, null]);
  expect(await remove()).toBe(0);
});

test("a plan that ends while a write is due can still take its outdated workouts along", async () => {
  await writeWeek("2026-01-12", "2026-01-14", "2026-01-16");
  platform.refusals = { "bulk-delete": 503 };
  const again = generateNextWeek(await planRun(db, { today: "2026-01-13" }), { weekIndex: 1 });
  await expect(again).rejects.toMatchObject({ code: "partialWrite" });
  await endTrainingPlan(db, await plan());
  platform.refusals = {};
  await removePlanWorkouts({ db, plan: await plan(), credentials, today: "2026-01-14" });
  expect(platform.calendar).toMatchObject([{ name: "Run 12" }]);
});

const planAgain = async () => {
  jest.mocked(generateTextWithProvider).mockResolvedValue(coachReply("2026-01-14"));
  await generateNextWeek(await planRun(db), { weekIndex: 1 });
};
const markDone = async () => {
  await setSessionEstOverride(db, "intervals:101", 250, null);
  await setSessionManualDone(db, "intervals:101", true);
};

test.each<[string, () => Promise<unknown>]>([
  [
    "is planned again",
    async () => {
      await planAgain();
      const [, , , prompt] = jest.mocked(generateTextWithProvider).mock.lastCall ?? [];
      expect(prompt).toContain(
        "stay as they are and are not part of your output):\n- 2026-01-12 run",
      );
    },
  ],
  ["is made empty", async () => createEmptyWeek(await planRun(db), { weekIndex: 1 })],
  [
    "leaves the calendar and comes back",
    async () => {
      await clearWeekFromIntervals(await planRun(db), 1);
      await syncWeekToIntervals(await planRun(db), 1);
    },
  ],
  [
    "goes with its plan",
    async () => {
      await endPlan(db, "p");
      await removePlanWorkouts({ db, plan: await plan(), credentials, today: "2026-01-12" });
    },
  ],
])("what was done today stays, and is there once, when its week %s", async (_, change) => {
  await writeWeek("2026-01-12", "2026-01-16");
  await markDone();
  await change();
  await pullCalendar(db, credentials);
  expect(await getDayEntries(db, "2026-01-12")).toMatchObject([{ kcal: 250 }]);
  expect(await listSessionsOnDate(db, "2026-01-12")).toHaveLength(1);
  // An activity that is uploaded later finds its workout.
  expect(platform.calendar).toContainEqual(expect.objectContaining({ id: 101 }));
});

test.each<[string, () => Promise<unknown>]>([
  ["cleared", async () => clearWeekFromIntervals(await planRun(db), 1)],
  [
    "planned again, but only half written",
    () => {
      platform.refusals = { bulk: 503 };
      return expect(planAgain()).rejects.toMatchObject({ code: "partialWrite" });
    },
  ],
])(
  "workouts that are gone there can't be marked done here once a week is %s",
  async (_, change) => {
    await writeWeek("2026-01-12", "2026-01-16");
    await change();
    expect(platform.calendar).toEqual([]);
    expect(await listUpcomingSessions(db, "2026-01-12")).toEqual([]);
  },
);

test.each<[string, () => Promise<unknown>]>([
  ["is written", async () => {}],
  [
    "is planned once more without a connection, and then written",
    async () => generateNextWeek(await planRun(db, { intervals: null }), { weekIndex: 1 }),
  ],
])(
  "what was done after its workout should have gone counts, also when its week %s",
  async (_, change) => {
    await writeWeek("2026-01-12", "2026-01-16");
    platform.refusals = { "bulk-delete": 503 };
    await expect(planAgain()).rejects.toMatchObject({ code: "partialWrite" });
    await markDone();
    await change();
    const other = { source: "intervals", date: "2026-01-12" } as const;
    await addSession(db, "other", { manualDone: true }, other);
    platform.refusals = {};
    await generateNextWeek(await planRun(db));
    expect(await getEventById(db, "other")).toMatchObject(other);
    await pullCalendar(db, credentials);
    expect(platform.calendar).toMatchObject([{ name: "Run 14" }]);
    expect(await getDayEntries(db, "2026-01-12")).toMatchObject([{ kcal: 250 }]);
  },
);

test.each([
  ["an ended", () => endPlan(db, "p")],
  ["a running", async () => {}],
])("%s plan takes along the sessions that no sync will reach", async (_, prepare) => {
  await writeWeek("2026-01-12", "2026-01-14");
  await prepare();
  jest.setSystemTime(new Date("2026-01-20T10:00"));
  await deleteTrainingPlan(db, await plan());
  expect([await listPlans(db), await listWeeks(db, "p")]).toEqual([[], []]);
  expect(await listUpcomingSessions(db, "2026-01-01")).toMatchObject([{ date: "2026-01-14" }]);
});

test("a plan that another phone has deleted leaves no files here", async () => {
  await endPlan(db, "p");
  await addPlan(db, { id: "kept" });
  for (const id of ["p", "kept"]) {
    await files.writeText("documents", `training-plans/${id}/notes.txt`, "Monday off");
  }
  await db.run("UPDATE training_plans SET deleted_at = ended_at WHERE id = 'p'");
  await deleteFilesOfDeletedPlans(db);
  expect(await files.exists("documents", "training-plans/p")).toBe(false);
  expect(await files.exists("documents", "training-plans/kept/notes.txt")).toBe(true);
});

test("the plans that ended first make room", async () => {
  await endPlan(db, "p");
  for (const id of ["a", "b", "c"]) {
    jest.advanceTimersByTime(1000);
    await addPlan(db, { id });
    if (id !== "c") await endPlan(db, id);
  }
  expect(await trimEndedPlans(db)).toBe(0);
  expect(await trimEndedPlans(db, 1)).toBe(2);
  expect((await listPlans(db)).map(({ id }) => id).sort()).toEqual(["b", "c"]);
});

test("markers stand around a plan in the calendar", async () => {
  const { id, start_date } = await plan();
  await pushPlanSeasonStart(credentials, { id, start_date }, " City 10k ");
  await pushPlanSeasonEnd(credentials, { id, start_date }, "2026-01-01", " ");
  expect(platform.workouts()).toEqual({
    "fenmora-season-p-start": "2026-01-12 Fenmora: City 10k",
    "fenmora-season-p-end": "2026-01-13 Fenmora: After plan",
  });
  platform.refusals = { bulk: 401 };
  expect(await pushPlanSeasonStart(credentials, { id, start_date }, "")).toBe(false);
});
