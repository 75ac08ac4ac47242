import { act, fireEvent, screen } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import "@/i18n/i18n";
import { pushSystemNotice } from "@/notifications/center/pushSystemNotice";
import {
  type NotificationEntry,
  useNotificationStore,
} from "@/notifications/center/useNotificationStore";
import { NotificationCenterScreen } from "./NotificationCenterScreen";

function addEntry(id: string, basket: NotificationEntry["basket"], route?: string) {
  const entry = { id, basket, title: id, body: `About ${id}`, createdAt: 1, read: false, route };
  useNotificationStore.getState().addMany([{ ...entry, dedupeKey: id }]);
}

const unread = () =>
  useNotificationStore
    .getState()
    .entries.filter(({ read }) => !read)
    .map(({ title }) => title);

test("system notices count as read only while the list shows, the others once tapped", async () => {
  addEntry("Drink", "reminders");
  addEntry("Plan", "reminders", "/settings");
  addEntry("News", "updates");
  addEntry("Backup", "system", "/settings");
  const app = renderRouter(
    { _layout: () => <Stack />, index: NotificationCenterScreen, settings: () => null },
    { initialUrl: "/" },
  );
  expect(unread()).toEqual(["Drink", "Plan", "News"]);
  expect(screen.getAllByLabelText("Unread")).toHaveLength(3);

  expect(screen.queryByRole("button", { name: /Backup/ })).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: /Drink/ }));
  fireEvent.press(screen.getByText("News"));
  await act(async () => {});
  expect(screen.getAllByText("About News")).toHaveLength(2);
  expect(app.getPathname()).toBe("/");
  fireEvent.press(screen.getByText("Plan"));
  expect(app.getPathname()).toBe("/settings");
  expect(unread()).toEqual([]);

  act(() => pushSystemNotice("Synced", ""));
  expect(unread()).toEqual(["Synced"]);
  act(() => router.back());
  expect(unread()).toEqual([]);
});
