import { deleteMealTag } from "@/db/tables/mealTags";
import { insertReminder } from "@/db/tables/reminders";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { changeLanguage, i18n } from "@/i18n/i18n";
import { refreshNotificationCenter } from "@/notifications/center/refreshNotificationCenter";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { registerReminderCategory } from "@/notifications/responses/registerReminderCategory";
import {
  notifications,
  setNotificationPermission,
} from "@/platform/notifications/notifications.memory";
import type { Reminder } from "@/records/reminder";
import { reminderWith } from "@/records/testing/reminderWith";
import { notifyTagLogged } from "./notifyTagLogged";
import { reconcileReminderNotifications } from "./reconcileReminderNotifications";
import { cancelReminder, scheduleReminder } from "./scheduleReminder";
import { useReminderStore } from "./useReminderStore";

const NOW = new Date("2026-05-04T08:00").getTime();

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  setNotificationPermission(true);
});
afterEach(async () => {
  await cancelReminder("1");
  jest.useRealTimers();
});

const watermark = () => useNotificationStore.getState().reminderWatermarks["1"];

async function scheduled() {
  const entries = (await notifications.scheduled()).map(({ identifier, trigger }) => {
    const { type, ...when } = trigger ?? { type: "" };
    return `${identifier} ${type} ${Object.values(when).join(":")}`;
  });
  return entries.sort();
}

test.each<[string, Partial<Reminder>, string[], number | undefined]>([
  ["daily", { hour: 7, minute: 5 }, ["reminder-1 daily 7:5"], NOW],
  [
    "weekly",
    { weekdays: [7, 1], hour: 7, minute: 5 },
    ["reminder-1-1 weekly 2:7:5", "reminder-1-7 weekly 1:7:5"],
    NOW,
  ],
  [
    "hourly",
    { hour: 8, minute: 30, endHour: 12, intervalHours: 2 },
    ["reminder-1-h0 daily 8:30", "reminder-1-h1 daily 10:30", "reminder-1-h2 daily 12:30"],
    NOW,
  ],
  ["one-off", { date: "2026-05-04" }, [`reminder-1 date ${NOW + 3_600_000}`], NOW],
  ["past one-off", { date: "2026-05-04", hour: 8 }, [], NOW],
  ["after a tag", { conditionTagId: "lunch" }, [], undefined],
  ["off", { enabled: false }, [], undefined],
  ["cut nudge", { kind: "cut_nudge" }, ["reminder-1-3 weekly 4:9:0"], NOW - 1],
])("schedules in place of the earlier form: %s", async (_form, fields, expected, time) => {
  jest.setSystemTime(NOW - 1);
  await scheduleReminder(reminderWith({ weekdays: [3] }));
  jest.setSystemTime(NOW);
  expect(await scheduleReminder(reminderWith(fields))).toBe(true);
  expect(await scheduled()).toEqual(expected);
  expect(watermark()).toBe(time);
});

test("tells when notifications are refused, and leaves nothing behind", async () => {
  await scheduleReminder(reminderWith({ weekdays: [1, 2, 3, 4, 5, 6] }));
  setNotificationPermission(false);
  expect(await scheduleReminder(reminderWith())).toBe(false);
  expect([await scheduled(), watermark()]).toEqual([[], undefined]);
});

test("the reminder of a training plan has its own title and button, in the app's language", async () => {
  await registerReminderCategory();
  await changeLanguage("pl");
  await scheduleReminder(
    reminderWith({ kind: "training_plan", label: "Next week", weekdays: [7] }),
  );
  notifications.deliver("reminder-1-7");
  await changeLanguage("en");
  await jest.advanceTimersByTimeAsync(0);
  expect(notifications.banners.current()).toMatchObject([
    {
      content: {
        title: i18n.t("trainings.reminder.title", { lng: "pl" }),
        body: "Next week",
        data: { reminderId: "1", kind: "training_plan" },
      },
      actions: [{ id: "open-trainings", title: "Open Plans", opensApp: true }],
    },
  ]);
});

test("a tagged meal rings once, ten seconds after its last entry, unless the tag goes", async () => {
  const db = await openAppDatabase();
  await insertReminder(db, { ...reminderWith(), conditionTagId: "lunch" });
  await useReminderStore.getState().hydrate(db);
  await notifyTagLogged(db, "dinner");
  await notifyTagLogged(db, "lunch");
  jest.setSystemTime(NOW + 9_000);
  await notifyTagLogged(db, "lunch");
  const reconcile = () => reconcileReminderNotifications(useReminderStore.getState().reminders);
  await reconcile();
  expect(await scheduled()).toEqual(["reminder-fire-1 timeInterval 10"]);

  const told = async (time: number) => {
    jest.setSystemTime(time);
    await refreshNotificationCenter();
    return useNotificationStore.getState().entries.map((entry) => entry.id);
  };
  expect(await told(NOW + 18_999)).toEqual([]);
  expect(await told(NOW + 19_000)).toEqual([`reminder-fire-1-${NOW + 19_000}`]);
  expect(await told(NOW + 99_000)).toHaveLength(1);

  await notifications.schedule(
    "backup",
    { title: "", body: "" },
    { type: "timeInterval", seconds: 1 },
  );
  await deleteMealTag(db, "lunch");
  await useReminderStore.getState().hydrate(db);
  await reconcile();
  expect(await scheduled()).toEqual(["backup timeInterval 1"]);
});
