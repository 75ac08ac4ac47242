import { resetLog } from "@/db/allData/resetApp";
import { insertTrainingPlanRow, insertTrainingPlanWeekRow } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import type { IntervalsPlannedSession } from "@/records/intervals.types";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import { shiftDay } from "@/values/dates";
import { getDayEntries } from "../tables/entries";
import {
  getEventById,
  listAllEvents,
  setSessionEstOverride,
  setSessionManualDone,
} from "../tables/events";
import { addSession } from "../testing/addEvent";
import {
  getSessionSyncOldestISO,
  keepDoneSessions,
  reconcileIntervalsSessions,
} from "./reconcileIntervalsSessions";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  jest.useFakeTimers({ now: new Date("2024-03-05T08:00:00Z") });
});

const workout = (changes: Partial<IntervalsPlannedSession> = {}): IntervalsPlannedSession => ({
  id: "1",
  name: "Run",
  date: "2024-03-05",
  sport: "Run",
  description: "EST_KCAL: 540",
  plannedTimeS: 3600,
  plannedLoad: null,
  plannedIntensityPct: null,
  steps: [{ duration: 600 }],
  pairedActivityId: null,
  ...changes,
});
const sync = (...sessions: IntervalsPlannedSession[]) =>
  reconcileIntervalsSessions(db, sessions, "2024-03-01");
const none = { added: 0, updated: 0, removed: 0 };

const metrics = async () =>
  parseSessionMetrics((await getEventById(db, "intervals:1"))?.event_json ?? null);
const doneKcal = async () => (await getDayEntries(db, "2024-03-05")).map(({ kcal }) => kcal);

test("a new workout is written only once", async () => {
  expect(await sync(workout())).toEqual({ ...none, added: 1 });
  const stored = await listAllEvents(db);
  expect(stored).toMatchObject([
    { id: "intervals:1", kind: "session", is_race: false, fuel_plan: false },
  ]);
  jest.setSystemTime(new Date("2024-03-06T08:00:00Z"));
  expect(await sync(workout())).toEqual(none);
  expect(await listAllEvents(db)).toEqual(stored);
});

test("the user's figures and mark stay; the mark goes when the workout is deleted", async () => {
  await sync(workout());
  await setSessionEstOverride(db, "intervals:1", 450, null);
  await setSessionManualDone(db, "intervals:1", true);
  expect(await sync(workout({ description: "Easy" }))).toEqual({ ...none, updated: 1 });
  expect(await metrics()).toMatchObject({
    description: "Easy",
    estKcalOverride: 450,
    manualDone: true,
  });

  expect(await sync()).toEqual({ ...none, removed: 1 });
  expect(await doneKcal()).toEqual([]);
  expect(await sync(workout())).toEqual({ ...none, updated: 1 });
  expect(await metrics()).toMatchObject({ estKcalOverride: 450 });
  expect(await metrics()).not.toHaveProperty("manualDone");
  expect(await doneKcal()).toEqual([]);
});

test("what was done under another account stays, and is followed again with the first one", async () => {
  await sync(workout());
  await setSessionManualDone(db, "intervals:1", true);
  const longAgo = { source: "intervals", date: "2024-02-01" } as const;
  await addSession(db, "long ago", { manualDone: true }, longAgo);
  await keepDoneSessions(db, "2024-03-05");
  // No sync reaches back to it.
  expect(await getEventById(db, "long ago")).toMatchObject(longAgo);
  expect(await sync()).toEqual(none);
  expect(await doneKcal()).toEqual([540]);
  await sync(workout({ pairedActivityId: "i7" }));
  expect(await doneKcal()).toEqual([]);
});

test("a workout marked done counts only while it has no activity", async () => {
  await sync(workout());
  await setSessionManualDone(db, "intervals:1", true);
  await sync(workout({ pairedActivityId: "i7" }));
  expect(await doneKcal()).toEqual([]);
  await sync(workout());
  expect(await doneKcal()).toEqual([540]);
  await sync(workout({ description: "EST_KCAL: 600" }));
  expect(await doneKcal()).toEqual([600]);
});

test("workouts before the first day stay, and their entries are brought in step too", async () => {
  const row = (intervals_id: string, date: string) =>
    ({ source: "intervals", intervals_id, date }) as const;
  await addSession(db, "first day", {}, row("2", "2024-03-01"));
  await addSession(db, "before", {}, row("3", "2024-02-29"));
  await addSession(db, "done", {}, row("4", "2023-03-05"));
  await setSessionManualDone(db, "done", true);
  await db.exec("UPDATE events SET name = 'Renamed elsewhere'");
  expect(await sync()).toEqual({ ...none, removed: 1 });
  expect(await listAllEvents(db)).toMatchObject([{ id: "done" }, { id: "before" }]);
  expect(await getDayEntries(db, "2023-03-05")).toMatchObject([{ food_name: "Renamed elsewhere" }]);
});

test("a log that was cleared stays so", async () => {
  await sync(workout());
  await setSessionManualDone(db, "intervals:1", true);
  await resetLog(db);
  await sync(workout({ name: "Long run" }));
  expect(await doneKcal()).toEqual([]);
});

test("when a workout cannot be stored, none is", async () => {
  await addSession(db, "in the way", {}, { intervals_id: "2" });
  await expect(sync(workout(), workout({ id: "2" }))).rejects.toMatchObject({
    message: expect.stringContaining("UNIQUE"),
  });
  expect(await listAllEvents(db)).toMatchObject([{ id: "in the way" }]);
});

test.each([
  ["is open since 20 days", -20, {}, -20],
  ["is open since 28 days", -28, {}, -28],
  ["is open since 29 days", -29, {}, -7],
  ["is open since 5 days", -5, {}, -7],
  ["is summed up", -20, { summary_json: "{}" }, -7],
  ["belongs to an ended plan", -20, { plan_id: "ended" }, -7],
])("when a week of training %s", async (_, start, week, expected) => {
  const today = "2024-03-05";
  const plan = { target_kind: "text", level: "beginner", start_date: "2024-01-01" } as const;
  await insertTrainingPlanRow(db, { ...plan, id: "active" });
  await insertTrainingPlanRow(db, { ...plan, id: "ended", status: "ended" });
  await insertTrainingPlanWeekRow(db, {
    id: "week",
    plan_id: "active",
    week_index: 0,
    phase: "build",
    week_start: shiftDay(today, start),
    ...week,
  });
  expect(await getSessionSyncOldestISO(db, today)).toBe(shiftDay(today, expected));
});
