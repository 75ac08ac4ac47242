import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { INTERNAL_CUT_NUDGE_ID } from "@/records/reminder";
import { reminderWith } from "@/records/testing/reminderWith";
import {
  ensureInternalReminders,
  getDeletedReminders,
  getEnabledRemindersForTag,
  getReminderById,
  getReminders,
  INTERNAL_SEED_UPDATED_AT,
  insertReminder,
  softDeleteReminder,
  softDeleteTrainingPlanReminder,
  switchReminderRow,
  trainingPlanReminderId,
  updateReminderRow,
  upsertTrainingPlanReminder,
} from "./reminders";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const daily = { id: "own", label: "Log lunch", hour: 8, minute: 30 };
const asRead = reminderWith(daily);

test.each([
  ["daily", {}, null],
  ["every weekday", { weekdays: [7, 6, 5, 4, 3, 2, 1] }, null],
  ["some weekdays", { weekdays: [3, 1, 3] }, "1,3"],
  ["one-off", { date: "2026-03-01" }, null],
  ["hourly", { endHour: 18, intervalHours: 2 }, null],
  ["after a tag", { conditionTagId: "lunch" }, null],
])("a reminder comes back: %s", async (_, form, weekdaysText) => {
  await insertReminder(db, { ...daily, ...form });
  const weekdays = weekdaysText ? [1, 3] : [];
  expect(await getReminderById(db, "own")).toEqual({ ...asRead, ...form, weekdays });
  expect(await db.first("SELECT weekdays FROM reminders")).toEqual({ weekdays: weekdaysText });
});

test("an update changes what it names, null included, and the time", async () => {
  const form = { conditionTagId: "lunch", weekdays: [1], date: "2026-03-01", endHour: 18 };
  await insertReminder(db, { ...daily, ...form });
  const change = async (patch: Parameters<typeof updateReminderRow>[2]) => {
    await db.exec("UPDATE reminders SET updated_at = 'then'");
    expect((await updateReminderRow(db, "own", patch)).changes).toBe(1);
    expect(await db.first("SELECT 1 FROM reminders WHERE updated_at = 'then'")).toBeNull();
    return getReminderById(db, "own");
  };

  expect(await change({})).toEqual({ ...asRead, ...form });
  expect(await getEnabledRemindersForTag(db, "lunch")).toHaveLength(1);
  expect(await change({ enabled: false, hour: 0, weekdays: [] })).toEqual({
    ...asRead,
    ...form,
    enabled: false,
    hour: 0,
    weekdays: [],
  });
  expect(await getEnabledRemindersForTag(db, "lunch")).toEqual([]);
  expect(await change({ enabled: true, conditionTagId: null, date: null, endHour: null })).toEqual({
    ...asRead,
    hour: 0,
  });
});

test("a switch alone is no change that another phone's new date would lose against", async () => {
  await insertReminder(db, { ...daily, date: "2026-03-01" });
  await db.exec("UPDATE reminders SET updated_at = 'then'");
  await switchReminderRow(db, "own", false);
  expect(await db.all("SELECT enabled, updated_at FROM reminders")).toEqual([
    { enabled: 0, updated_at: "then" },
  ]);
});

test("the cut nudge is added once, keeps its changes and cannot be deleted", async () => {
  await ensureInternalReminders(db);
  expect(await db.first("SELECT hour, minute, label, updated_at FROM reminders")).toEqual({
    hour: 9,
    minute: 0,
    label: "",
    updated_at: INTERNAL_SEED_UPDATED_AT,
  });
  await updateReminderRow(db, INTERNAL_CUT_NUDGE_ID, { hour: 7, enabled: false });
  await softDeleteReminder(db, INTERNAL_CUT_NUDGE_ID);
  await ensureInternalReminders(db);
  expect(await getReminders(db)).toMatchObject([{ hour: 7, enabled: false, kind: "cut_nudge" }]);
});

test("each kind is deleted in its own way, and a plan's reminder can come back", async () => {
  const planReminder = trainingPlanReminderId("plan");
  await upsertTrainingPlanReminder(db, "plan", "Plan the week");
  await insertReminder(db, daily);
  await insertReminder(db, { ...daily, id: "earlier", minute: 5 });
  await softDeleteReminder(db, planReminder);
  await softDeleteTrainingPlanReminder(db, "own");
  expect((await getReminders(db)).map(({ id }) => id)).toEqual(["earlier", "own", planReminder]);

  await updateReminderRow(db, planReminder, { hour: 6, enabled: false });
  await softDeleteTrainingPlanReminder(db, planReminder);
  await softDeleteReminder(db, "own");
  expect((await getDeletedReminders(db)).map(({ id }) => id).sort()).toEqual(["own", planReminder]);
  expect(await getReminderById(db, planReminder)).toBeNull();

  await upsertTrainingPlanReminder(db, "plan", "Plan the next week");
  expect(await getReminderById(db, planReminder)).toEqual({
    ...asRead,
    id: planReminder,
    label: "Plan the next week",
    hour: 19,
    minute: 0,
    weekdays: [7],
    kind: "training_plan",
  });
});
