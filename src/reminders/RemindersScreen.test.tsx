import { act, fireEvent, render, screen } from "@testing-library/react-native";
import {
  ensureInternalReminders,
  insertReminder,
  upsertTrainingPlanReminder,
} from "@/db/tables/reminders";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import "@/i18n/i18n";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import { setAppState } from "@/platform/appState.memory";
import type { Database } from "@/platform/database/database.types";
import { setNotificationPermission } from "@/platform/notifications/notifications.memory";
import { useConfirmStore } from "@/ui/overlays/confirm";
import { useToastStore } from "@/ui/overlays/ToastHost";
import { RemindersScreen } from "./RemindersScreen";

let db: Database;

beforeEach(async () => {
  jest.useFakeTimers();
  db = await openAppDatabase();
  useReminderStore.setState({ reminders: [], isLoaded: false });
});

afterEach(() => jest.useRealTimers());

async function openScreen() {
  render(<RemindersScreen />, { wrapper: withDatabase(db) });
  await act(async () => {});
}

async function toggle(name: string, value: boolean) {
  fireEvent(screen.getByLabelText(name), "valueChange", value);
  await act(async () => {});
}

const lacksPermission = () => screen.queryByText(/needs notification permission/) !== null;
const isOn = (name: string) => screen.getByLabelText(name).props.on;
/** With what a swipe offers. */
const rows = () =>
  screen.UNSAFE_root.findAll(
    ({ type, props }) => String(type) === "View" && props.accessibilityActions,
  );

test("all reminders can be edited, but only the user's own ones deleted", async () => {
  await ensureInternalReminders(db);
  await upsertTrainingPlanReminder(db, "1", "Plan");
  await insertReminder(db, { id: "own", label: "Drink", hour: 7, minute: 5 });
  await openScreen();
  const offered: { label: string }[] = rows().flatMap((row) => row.props.accessibilityActions);
  const count = (label: string) => offered.filter((action) => action.label === label).length;
  expect([count("Edit"), count("Delete")]).toEqual([3, 1]);
});

test("what fails leaves a reminder as it is stored, and a switch tells why it can't ring", async () => {
  await insertReminder(db, { id: "1", label: "Drink", hour: 7, minute: 5 });
  await insertReminder(db, { id: "2", label: "Past", hour: 7, minute: 5, date: "2020-01-01" });
  await insertReminder(db, { id: "3", label: "Tag", hour: 7, minute: 5, conditionTagId: "gone" });
  await openScreen();
  await toggle("Drink", false);
  await toggle("Past", false);
  await toggle("Tag", false);
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec(
    "CREATE TRIGGER full BEFORE UPDATE ON reminders BEGIN SELECT RAISE(ABORT, 'full'); END",
  );
  await toggle("Drink", true);
  expect(isOn("Drink")).toBe(false);
  rows()[0]?.props.onAccessibilityAction({ nativeEvent: { actionName: 0 } });
  await act(async () => useConfirmStore.getState()._settle(true));
  expect(useToastStore.getState().current?.message).toBe("Couldn't save. Please try again.");
  await db.exec("DROP TRIGGER full");

  await toggle("Past", true);
  expect(isOn("Past")).toBe(false);
  expect(useToastStore.getState().current?.message).toMatch("already in the past");
  await toggle("Tag", true);
  expect(isOn("Tag")).toBe(false);
  expect(useToastStore.getState().current?.message).toBe("Pick a tag for this reminder.");

  setNotificationPermission(false);
  await toggle("Drink", true);
  expect(isOn("Drink")).toBe(true);
  screen.getByText(/needs notification permission/);
});

test("a new reminder that can't ring says why", async () => {
  setNotificationPermission(false);
  await openScreen();
  fireEvent.press(screen.getByText("Add reminder"));
  await act(async () => {});
  fireEvent.changeText(screen.getByLabelText("Label"), "Drink");
  fireEvent.press(screen.getByText("Save"));
  await act(async () => {});
  screen.getByText(/needs notification permission/);
});

test("the built-in reminder that is switched on says why it can't ring", async () => {
  setNotificationPermission(false);
  await ensureInternalReminders(db);
  await openScreen();
  await toggle("Diet break & cut end", false);
  expect(lacksPermission()).toBe(false);
  await toggle("Diet break & cut end", true);
  expect(lacksPermission()).toBe(true);
});

test("a reminder that is on can't ring until notifications are allowed again, and says so", async () => {
  await insertReminder(db, { id: "1", label: "Drink", hour: 7, minute: 5 });
  setNotificationPermission(false, true);
  await openScreen();
  expect(lacksPermission()).toBe(true);
  setAppState("background");
  setNotificationPermission(true);
  await act(async () => setAppState("active"));
  expect(lacksPermission()).toBe(false);
});

test("the list keeps its order until the screen opens again", async () => {
  const labels = () => screen.getAllByText(/Noon|Dawn/).map((label) => label.props.children);
  await insertReminder(db, { id: "1", label: "Noon", hour: 12, minute: 0 });
  await openScreen();
  await act(() => useReminderStore.getState().addReminder(db, "Dawn", 5, 0));
  expect(labels()).toEqual(["Noon", "Dawn"]);
  screen.unmount();
  await openScreen();
  expect(labels()).toEqual(["Dawn", "Noon"]);
});

test("a failed first load can be tried again", async () => {
  await db.exec("ALTER TABLE reminders RENAME TO hidden");
  await openScreen();
  await db.exec("ALTER TABLE hidden RENAME TO reminders");
  fireEvent.press(screen.getByText("Try again"));
  await screen.findByText("No reminders yet");
  expect(screen.queryByText("Try again")).toBeNull();
});
