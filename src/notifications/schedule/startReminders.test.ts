import { insertReminder, updateReminderRow } from "@/db/tables/reminders";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { refreshNotificationCenter } from "@/notifications/center/refreshNotificationCenter";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import {
  defineReminderActionTask,
  handleReminderAction,
} from "@/notifications/responses/handleReminderAction";
import { initNotificationListeners } from "@/notifications/responses/initNotificationListeners";
import { registerReminderCategory } from "@/notifications/responses/registerReminderCategory";
import { openSeparateDatabase } from "@/platform/database/openDatabase";
import type { openTestDatabase } from "@/platform/database/openTestDatabase";
import {
  notifications,
  setNotificationPermission,
} from "@/platform/notifications/notifications.memory";
import type { ReminderRecurrence } from "@/records/reminder";
import { notifyTagLogged } from "./notifyTagLogged";
import { snoozeReminderId } from "./reminderNotifications";
import { cancelReminder, scheduleReminder } from "./scheduleReminder";
import { resumeReminders, startReminders } from "./startReminders";
import { useReminderStore } from "./useReminderStore";

jest.mock("expo-router", () => ({ router: { navigate: jest.fn() } }));
jest.mock("@/platform/database/openDatabase", () => ({ openSeparateDatabase: jest.fn() }));

let db: ReturnType<typeof openTestDatabase>;
let closeApp = () => {};

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date("2026-03-27T07:00") });
  setNotificationPermission(true);
  db = await openAppDatabase();
  await registerReminderCategory();
  await defineReminderActionTask();
  await openApp();
});

afterEach(async () => {
  closeApp();
  for (const { id } of useReminderStore.getState().reminders) await cancelReminder(id);
  for (const { identifier } of notifications.banners.current()) {
    await notifications.dismiss(identifier);
  }
  useNotificationStore.setState({ entries: [] });
  jest.useRealTimers();
});

async function openApp() {
  const stop = initNotificationListeners(
    () => void refreshNotificationCenter(),
    (response) => void handleReminderAction(response),
  );
  closeApp = () => {
    stop();
    useReminderStore.setState({ reminders: [], isLoaded: false });
  };
  await startReminders(db);
}

/** Lets the phone ring up to a local time. */
async function passTo(time: string) {
  jest.setSystemTime(new Date(time));
  notifications.deliverDue(Date.now());
  await jest.advanceTimersByTimeAsync(0);
}

async function press(action: string) {
  const [banner] = notifications.banners.current();
  await notifications.banners.respond(banner?.identifier ?? "", action);
  await jest.advanceTimersByTimeAsync(0);
}

async function addReminder(label: string, time: string, recurrence?: ReminderRecurrence) {
  const [hour = 0, minute = 0] = time.split(":").map(Number);
  const { addReminder: add } = useReminderStore.getState();
  const reminder = await add(db, label, hour, minute, null, recurrence);
  await scheduleReminder(reminder);
  return reminder;
}

const scheduledIds = async () =>
  (await notifications.scheduled()).map((scheduled) => scheduled.identifier);

/** The centre's entries, newest first; unread ones have a star. */
const told = () =>
  useNotificationStore
    .getState()
    .entries.map(({ body, createdAt, read }) =>
      [new Date(createdAt).toString().slice(0, 21), body, read ? "" : "*"].join(" ").trim(),
    );

test("an hourly reminder rings, is snoozed, rings again and goes on", async () => {
  await addReminder("Drink", "08:30", { endHour: 12, intervalHours: 2 });
  await passTo("2026-03-27T08:30");
  await passTo("2026-03-27T08:31");
  await press("snooze");
  expect(notifications.banners.current()).toEqual([]);
  await passTo("2026-03-27T08:40:59");
  expect(told()).toEqual(["Fri Mar 27 2026 08:30 Drink *"]);
  await passTo("2026-03-27T08:41");
  await press("mark-read");
  await passTo("2026-03-27T13:00");
  expect(told()).toEqual([
    "Fri Mar 27 2026 12:30 Drink *",
    "Fri Mar 27 2026 10:30 Drink *",
    "Fri Mar 27 2026 08:41 Drink",
    "Fri Mar 27 2026 08:30 Drink *",
  ]);
});

test("the centre lists what rang while the app was closed over a change of the clocks", async () => {
  await addReminder("Weigh", "09:00");
  await addReminder("Plan", "02:30", { weekdays: [1, 7] });
  closeApp();
  jest.setSystemTime(new Date("2026-03-30T10:00"));
  await refreshNotificationCenter();
  expect(told()).toEqual([]);
  await openApp();
  await resumeReminders();
  expect(told()).toEqual([
    "Mon Mar 30 2026 09:00 Weigh *",
    "Mon Mar 30 2026 02:30 Plan *",
    "Sun Mar 29 2026 09:00 Weigh *",
    "Sun Mar 29 2026 03:30 Plan *",
    "Sat Mar 28 2026 09:00 Weigh *",
    "Fri Mar 27 2026 09:00 Weigh *",
  ]);
});

test("a reminder has not rung at the time to which it was moved after that", async () => {
  const reminder = await addReminder("Weigh", "11:00");
  await passTo("2026-03-27T10:00");
  await useReminderStore.getState().updateReminder(db, reminder.id, { hour: 9 });
  jest.spyOn(notifications, "cancel").mockImplementationOnce(refreshNotificationCenter);
  await scheduleReminder({ ...reminder, hour: 9 });
  expect(told()).toEqual([]);
});

test("a daily reminder goes on ringing after the date was set back", async () => {
  await addReminder("Weigh", "09:00");
  await passTo("2026-03-27T10:00");
  jest.setSystemTime(new Date("2026-03-20T08:00"));
  await resumeReminders();
  await passTo("2026-03-20T09:00");
  expect(told()).toEqual(["Fri Mar 27 2026 09:00 Weigh *", "Fri Mar 20 2026 09:00 Weigh *"]);
});

test("the snooze of a one-off survives a start, which switches the one-off off", async () => {
  const { id } = await addReminder("Dentist", "08:00", { date: "2026-03-27" });
  const later = await addReminder("Off", "08:00", { date: "2026-03-28" });
  await updateReminderRow(db, later.id, { enabled: false });
  closeApp();
  await passTo("2026-03-27T08:00");
  await press("snooze");
  await passTo("2026-03-27T08:05");
  await openApp();
  expect(useReminderStore.getState().reminders.find((held) => held.id === id)?.enabled).toBe(false);
  expect(await scheduledIds()).toEqual([snoozeReminderId(id)]);
  await passTo("2026-03-27T08:10");
  expect(told()).toEqual(["Fri Mar 27 2026 08:10 Dentist *", "Fri Mar 27 2026 08:00 Dentist *"]);
});

test("each ring of a reminder that is snoozed again and again reaches the centre", async () => {
  await insertReminder(db, { id: "1", label: "Vitamins", hour: 0, minute: 0, conditionTagId: "a" });
  await notifyTagLogged(db, "a");
  await passTo("2026-03-27T07:01");
  closeApp();
  await press("snooze");
  await passTo("2026-03-27T07:11");
  await press("snooze");
  await passTo("2026-03-27T07:12");
  await openApp();
  await notifyTagLogged(db, "a");
  await passTo("2026-03-27T07:21");
  expect(told()).toEqual([
    "Fri Mar 27 2026 07:21 Vitamins *",
    "Fri Mar 27 2026 07:12 Vitamins *",
    "Fri Mar 27 2026 07:11 Vitamins *",
    "Fri Mar 27 2026 07:00 Vitamins *",
  ]);
});

test("a snooze that is cancelled because its reminder is gone is not listed as rung", async () => {
  const { id } = await addReminder("Weigh", "09:00");
  await passTo("2026-03-27T09:00");
  await useReminderStore.getState().removeReminder(db, id);
  await press("snooze");
  closeApp();
  await openApp();
  await passTo("2026-03-27T09:10");
  expect(told()).toEqual(["Fri Mar 27 2026 09:00 Weigh *"]);
});

test("reminders that got no notification ring once permission is given", async () => {
  setNotificationPermission(false);
  const recurrences = [{}, { weekdays: [1, 5] }, { endHour: 10, intervalHours: 1 }];
  const ids: string[] = [];
  for (const recurrence of [...recurrences, { date: "2026-03-26" }, {}]) {
    ids.push((await addReminder("Late", "09:00", recurrence)).id);
  }
  const [daily = "", weekly = "", hourly = "", , off = ""] = ids;
  await useReminderStore.getState().setReminderEnabled(db, off, false);
  setNotificationPermission(false, true);
  await resumeReminders();
  expect(await scheduledIds()).toEqual([]);

  setNotificationPermission(true);
  await resumeReminders();
  const expected = [daily, `${weekly}-1`, `${weekly}-5`, `${hourly}-h0`, `${hourly}-h1`];
  expect((await scheduledIds()).sort()).toEqual(expected.map((id) => `reminder-${id}`).sort());

  await notifications.cancel(`reminder-${weekly}-5`);
  await resumeReminders();
  expect(await scheduledIds()).toContain(`reminder-${weekly}-5`);
});

test("a start schedules anew what the phone has forgotten but still lists", async () => {
  const { id } = await addReminder("Weigh", "09:00");
  await addReminder("Past", "06:00", { date: "2026-03-27" });
  const off = await addReminder("Off", "09:00");
  await useReminderStore.getState().setReminderEnabled(db, off.id, false);
  closeApp();
  const schedule = jest.spyOn(notifications, "schedule");
  await openApp();
  expect(schedule.mock.calls.map(([identifier]) => identifier)).toEqual([`reminder-${id}`]);

  closeApp();
  setNotificationPermission(false, true);
  await openApp();
  expect(schedule).toHaveBeenCalledTimes(1);
  expect(await notifications.isPermitted()).toBe(false);
});

test("the buttons work while the app is closed", async () => {
  const separate = Object.assign(Object.create(db), { close: async () => {} });
  jest.mocked(openSeparateDatabase).mockResolvedValue(separate);
  await addReminder("Weigh", "09:00");
  closeApp();
  await passTo("2026-03-28T09:00");
  await press("mark-read");
  expect(told()).toEqual(["Sat Mar 28 2026 09:00 Weigh", "Fri Mar 27 2026 09:00 Weigh *"]);

  await passTo("2026-03-29T09:00");
  const [banner] = notifications.banners.current();
  await press("snooze");
  await passTo("2026-03-29T09:05");
  // The waking app's listener gets the same press again.
  if (banner) await handleReminderAction({ action: "snooze", notification: banner });
  await passTo("2026-03-29T09:10");
  await openApp();
  expect(told()[0]).toBe("Sun Mar 29 2026 09:10 Weigh *");
  expect(await scheduledIds()).toHaveLength(1);
});

test("a reminder switched off or deleted while it is being scheduled stays silent", async () => {
  const { addReminder: add, setReminderEnabled, removeReminder } = useReminderStore.getState();
  const first = await add(db, "Off", 9, 0);
  const second = await add(db, "Deleted", 9, 0);
  const third = await add(db, "Tagged", 9, 0, "lunch");
  await Promise.all([
    scheduleReminder(first),
    scheduleReminder(second),
    notifyTagLogged(db, "lunch"),
    setReminderEnabled(db, first.id, false),
    removeReminder(db, second.id),
    removeReminder(db, third.id),
  ]);
  expect(await scheduledIds()).toEqual([]);
});
