import * as Service from "expo-notifications";
import * as TaskManager from "expo-task-manager";
import { type NotificationResponse, TAP_ACTION } from "./notifications.types";

jest.mock("expo-task-manager", () => ({ defineTask: jest.fn() }));
jest.mock("expo-notifications", () => ({
  DEFAULT_ACTION_IDENTIFIER: "service.DEFAULT",
  SchedulableTriggerInputTypes: { WEEKLY: "weekly", DATE: "date" },
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove: jest.fn() })),
  getAllScheduledNotificationsAsync: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  registerTaskAsync: jest.fn(),
  scheduleNotificationAsync: jest.fn(),
  setNotificationCategoryAsync: jest.fn(),
}));

const { notifications } = jest.requireActual<typeof import("./notifications")>("./notifications");
const service = jest.mocked(Service);

test("a scheduled notification names the channel and the category that has the buttons", async () => {
  const content = { title: "Plan", body: "", category: "training-plan" };
  await notifications.setCategory("training-plan", [{ id: "open", title: "Open", opensApp: true }]);
  await notifications.schedule("weekly", content, {
    type: "weekly",
    weekday: 1,
    hour: 19,
    minute: 0,
  });
  await notifications.schedule("date", content, { type: "date", timeMs: 5 });

  const category = service.setNotificationCategoryAsync.mock.calls[0]?.[0];
  expect(category).toMatch(/^\w+$/);
  const requests = service.scheduleNotificationAsync.mock.calls.map(([request]) => request);
  expect(requests).toMatchObject([
    { content: { categoryIdentifier: category }, trigger: { weekday: 1, channelId: "default" } },
    { content: { categoryIdentifier: category }, trigger: { date: 5, channelId: "default" } },
  ]);

  const reported = { type: "date", value: 5, repeats: false, channelId: "default" };
  const request = { identifier: "date", content: requests[1]?.content, trigger: reported };
  service.getAllScheduledNotificationsAsync.mockResolvedValue([request as never]);
  expect(await notifications.scheduled()).toMatchObject([
    { identifier: "date", content, trigger: { type: "date", timeMs: 5 } },
  ]);
});

test("the background task gets each button press that no listener receives", async () => {
  const received: NotificationResponse[] = [];
  await notifications.defineResponseTask("task", async (response) => void received.push(response));
  const run = jest.mocked(TaskManager.defineTask).mock.calls[0]?.[1] as (
    body: object,
  ) => Promise<void>;
  const content = { title: "Fenmora", body: null, dataString: '{"reminderId":"r1"}' };
  const notification = { date: 7, request: { identifier: "reminder-r1", content } };
  const press = { data: { actionIdentifier: "snooze", notification } };

  await run({ data: { notification: null, data: {} } });
  const stop = notifications.onResponse(() => {});
  await run(press);
  stop();
  stop();
  await run(press);

  expect(received).toEqual([
    {
      action: "snooze",
      notification: {
        identifier: "reminder-r1",
        content: { title: "Fenmora", body: "", data: { reminderId: "r1" } },
        deliveredAtMs: 7,
      },
    },
  ]);

  const tap = { actionIdentifier: "service.DEFAULT", notification };
  service.getLastNotificationResponse.mockReturnValue(tap as never);
  expect(notifications.lastResponse()?.action).toBe(TAP_ACTION);
});
