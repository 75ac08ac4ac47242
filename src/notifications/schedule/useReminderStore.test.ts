import { getReminders, upsertTrainingPlanReminder } from "@/db/tables/reminders";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { notifications } from "@/platform/notifications/notifications.memory";
import type { ReminderRecurrence } from "@/records/reminder";
import { toLocalISO } from "@/values/dates";
import { scheduleReminder } from "./scheduleReminder";
import { useReminderStore } from "./useReminderStore";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  await useReminderStore.getState().hydrate(db);
});

const store = () => useReminderStore.getState();
const inDatabase = () => getReminders(db);

test.each<[string, string | null, ReminderRecurrence, ReminderRecurrence]>([
  ["a tag", "lunch", { weekdays: [1], date: "2026-05-04", endHour: 20 }, {}],
  [
    "a window",
    null,
    { date: "2026-05-04", endHour: 20, intervalHours: 2 },
    { endHour: 20, intervalHours: 2 },
  ],
  ["a window without steps", null, { endHour: 20, weekdays: [1] }, { endHour: 20 }],
  ["a date", null, { date: "2026-05-04", weekdays: [1] }, { date: "2026-05-04" }],
  ["weekdays", null, { weekdays: [5, 1, 5] }, { weekdays: [1, 5] }],
  ["all weekdays", null, { weekdays: [1, 2, 3, 4, 5, 6, 7] }, {}],
])("a new reminder keeps one form: %s", async (_form, tagId, recurrence, kept) => {
  const added = await store().addReminder(db, "Lunch", 12, 30, tagId, recurrence);
  const none = { weekdays: [], date: null, endHour: null, intervalHours: null };
  expect(added).toMatchObject({ ...none, ...kept, conditionTagId: tagId, enabled: true });
  expect(await inDatabase()).toEqual([added]);
  expect(store().reminders).toEqual([added]);
});

test("the list follows the database, and a failed change leaves a reminder that rings", async () => {
  const late = await store().addReminder(db, "Late", 20, 0);
  const early = await store().addReminder(db, "Early", 7, 0);
  await scheduleReminder(late);
  await db.exec(
    "CREATE TRIGGER full BEFORE UPDATE ON reminders BEGIN SELECT RAISE(ABORT, 'full'); END",
  );
  await expect(store().setReminderEnabled(db, late.id, false)).rejects.toThrow("full");
  await expect(store().removeReminder(db, late.id)).rejects.toThrow("full");
  expect(store().reminders).toEqual([late, early]);
  expect(await notifications.scheduled()).toHaveLength(1);

  await db.exec("DROP TRIGGER full");
  await store().updateReminder(db, early.id, { hour: 21, weekdays: [2] });
  await store().removeReminder(db, late.id);
  expect(store().reminders).toEqual([{ ...early, hour: 21, weekdays: [2] }]);
  expect(await inDatabase()).toEqual(store().reminders);
  expect(await notifications.scheduled()).toEqual([]);
});

test("built-in reminders cannot be deleted, and only past one-offs switch themselves off", async () => {
  const now = new Date();
  await store().addReminder(db, "Daily", 0, 0);
  await store().addReminder(db, "Past", now.getHours(), now.getMinutes(), null, {
    date: toLocalISO(now),
  });
  await store().addReminder(db, "Future", 0, 0, null, { date: `${now.getFullYear() + 1}-01-01` });
  await upsertTrainingPlanReminder(db, "1", "Plan");
  await store().hydrate(db);
  await store().removeReminder(db, "training-plan-1");
  await store().disableExpiredOneOffs(db);
  const enabled = (await inDatabase()).filter((reminder) => reminder.enabled);
  expect(enabled.map(({ label }) => label).sort()).toEqual(["Daily", "Future", "Plan"]);
  expect(store().reminders).toEqual(await inDatabase());
});
