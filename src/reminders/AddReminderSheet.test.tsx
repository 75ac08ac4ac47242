import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { ensureInternalReminders, getReminders, insertReminder } from "@/db/tables/reminders";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import type { MealTags } from "@/food/tags/useMealTags";
import "@/i18n/i18n";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import type { Database } from "@/platform/database/database.types";
import { setPickedTime } from "@/platform/dateTimePicker.memory";
import { notifications } from "@/platform/notifications/notifications.memory";
import type { Reminder } from "@/records/reminder";
import { reminderWith } from "@/records/testing/reminderWith";
import { useToastStore } from "@/ui/overlays/ToastHost";
import { AddReminderSheet } from "./AddReminderSheet";

let db: Database;
const onClose = jest.fn();
const lunch = { id: "lunch", name: "Lunch", color: "blue", sort_order: 0 };

beforeEach(async () => {
  jest.useFakeTimers({ now: Date.parse("2026-03-27T07:59:30+01:00") });
  db = await openAppDatabase();
  await useReminderStore.getState().hydrate(db);
  onClose.mockClear();
});
afterEach(() => jest.useRealTimers());

async function openSheet(reminder: Reminder | null, mealTags: Partial<MealTags> = {}) {
  const loaded = { tags: [lunch], loading: false, error: false, retry: async () => {} };
  render(
    <AddReminderSheet
      visible
      reminder={reminder}
      mealTags={{ ...loaded, ...mealTags }}
      onClose={onClose}
      onLacksPermission={() => {}}
    />,
    { wrapper: withDatabase(db) },
  );
  await act(async () => {});
}

async function edit(fields: Partial<Reminder>, mealTags?: Partial<MealTags>) {
  const reminder = reminderWith({ label: "Drink", ...fields });
  await insertReminder(db, reminder);
  await useReminderStore.getState().hydrate(db);
  await openSheet(reminder, mealTags);
}

async function press(...names: string[]) {
  for (const name of names) fireEvent.press(screen.getByText(name));
  await act(async () => {});
}

const enterLabel = (label: string) => fireEvent.changeText(screen.getByLabelText("Label"), label);

test("a failed save says so and keeps the form; two quick presses add one reminder", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await openSheet(null);
  enterLabel("  Drink ");
  await db.exec(
    "CREATE TRIGGER full BEFORE INSERT ON reminders BEGIN SELECT RAISE(ABORT, 'full'); END",
  );
  await press("Save");
  expect(useToastStore.getState().current?.message).toBe("Couldn't save. Please try again.");
  expect(onClose).not.toHaveBeenCalled();

  await db.exec("DROP TRIGGER full");
  await press("Save", "Save");
  expect(await getReminders(db)).toMatchObject([{ label: "Drink", hour: 8, minute: 0 }]);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("a one-off whose time has passed since the last change is not saved", async () => {
  await openSheet(null);
  enterLabel("Dentist");
  await press("One-off");
  jest.setSystemTime(Date.parse("2026-03-27T08:00+01:00"));
  await press("Save");
  screen.getByText("This date and time is already in the past.");
  expect(await getReminders(db)).toEqual([]);
});

const WINDOW = { endHour: 20, intervalHours: 3 };

test.each<[string, Partial<Reminder>, string[], Partial<Reminder>]>([
  ["a window", WINDOW, [], WINDOW],
  ["a window that becomes weekly", WINDOW, ["Repeat", "W", "M"], { weekdays: [1, 3] }],
  ["a date that becomes a window", { date: "2026-05-04" }, ["Hourly", "3 h"], WINDOW],
  ["weekdays that become a date", { weekdays: [1] }, ["One-off"], { date: "2026-03-27" }],
  ["a tag", { conditionTagId: "lunch" }, [], { conditionTagId: "lunch" }],
])("an edited reminder keeps nothing of its former form: %s", async (_case, from, taps, to) => {
  await edit(from);
  await press(...taps, "Save");
  expect(await getReminders(db)).toEqual([reminderWith({ label: "Drink", ...to })]);
});

test.each([
  ["has rung rings again", "2026-03-26", true],
  ["was switched off before stays off", "2026-03-28", false],
])("with new times a one-off that %s", async (_case, date, enabled) => {
  await edit({ date });
  await useReminderStore.getState().setReminderEnabled(db, "1", false);
  await press("Repeat", "Save");
  expect(await getReminders(db)).toMatchObject([{ date: null, enabled }]);
});

test("a deleted tag counts as none, but only once the tags are known", async () => {
  await edit({ conditionTagId: "gone" }, { tags: [], loading: true });
  expect(screen.queryByText("Pick a tag for this reminder.")).toBeNull();
  screen.unmount();

  await openSheet(reminderWith({ label: "Drink", conditionTagId: "gone" }));
  screen.getByText("Pick a tag for this reminder.");
  await press("Save");
  expect(onClose).not.toHaveBeenCalled();
  await press("Lunch", "Save");
  expect(await getReminders(db)).toMatchObject([{ conditionTagId: "lunch" }]);
});

test("only the time of the built-in reminder can be changed", async () => {
  await ensureInternalReminders(db);
  await useReminderStore.getState().hydrate(db);
  const [builtIn = null] = useReminderStore.getState().reminders;
  await openSheet(builtIn);
  setPickedTime({ hour: 7, minute: 5 });
  fireEvent.press(screen.getByLabelText("Time, 09:00"));
  await act(async () => {});
  screen.getByText(/^07:05 · /);
  await press("Save");
  expect(await getReminders(db)).toEqual([{ ...builtIn, hour: 7, minute: 5 }]);
  expect(onClose).toHaveBeenCalled();
});

test("a reminder that was switched off while its form was open stays silent", async () => {
  await edit({});
  await useReminderStore.getState().setReminderEnabled(db, "1", false);
  await press("Save");
  expect(onClose).toHaveBeenCalled();
  const ringing = (await notifications.scheduled()).map(({ content }) => content.data?.reminderId);
  expect(ringing).not.toContain("1");
});
