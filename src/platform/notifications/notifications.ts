import * as Service from "expo-notifications";
import * as TaskManager from "expo-task-manager";
import { parseObject } from "@/values/parseObject";
import {
  type NotificationContent,
  type NotificationResponse,
  type Notifications,
  type NotificationTrigger,
  TAP_ACTION,
} from "./notifications.types";

const CHANNEL = "default";

let responseListenerCount = 0;

export const notifications: Notifications = {
  ensureChannel: async (name) => {
    await Service.setNotificationChannelAsync(CHANNEL, {
      name,
      importance: Service.AndroidImportance.DEFAULT,
    });
  },
  isPermitted: async () => (await Service.getPermissionsAsync()).granted,
  requestPermission: async () => (await Service.requestPermissionsAsync()).granted,
  pushToken: async () => String((await Service.getDevicePushTokenAsync()).data),
  setCategory: async (category, actions) => {
    await Service.setNotificationCategoryAsync(
      toServiceCategory(category),
      actions.map(({ id, title, opensApp }) => ({
        identifier: id,
        buttonTitle: title,
        options: { opensAppToForeground: opensApp },
      })),
    );
  },
  schedule: async (identifier, content, trigger) => {
    await Service.scheduleNotificationAsync({
      identifier,
      content: toServiceContent(content),
      trigger: toServiceTrigger(trigger),
    });
  },
  show: async (content) => {
    await Service.scheduleNotificationAsync({
      content: toServiceContent(content),
      trigger: { channelId: CHANNEL },
    });
  },
  scheduled: async () =>
    (await Service.getAllScheduledNotificationsAsync()).map((request) => ({
      identifier: request.identifier,
      content: readContent(request.content),
      trigger: readTrigger(request.trigger),
    })),
  cancel: (identifier) => Service.cancelScheduledNotificationAsync(identifier),
  dismiss: (identifier) => Service.dismissNotificationAsync(identifier),
  showWhileAppIsOpen: () =>
    Service.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: false,
        shouldSetBadge: false,
      }),
    }),
  onDelivered: (listener) => {
    const subscription = Service.addNotificationReceivedListener(() => listener());
    return () => subscription.remove();
  },
  onResponse: (listener) => {
    const subscription = Service.addNotificationResponseReceivedListener((response) =>
      listener(readResponse(response)),
    );
    let isListening = true;
    responseListenerCount++;
    return () => {
      subscription.remove();
      if (isListening) responseListenerCount--;
      isListening = false;
    };
  },
  lastResponse: () => {
    const response = Service.getLastNotificationResponse();
    return response && readResponse(response);
  },
  clearLastResponse: () => Service.clearLastNotificationResponse(),
  defineResponseTask: async (taskName, handler) => {
    TaskManager.defineTask<Service.NotificationTaskPayload>(taskName, async ({ data }) => {
      // The task also runs for push messages, and beside the listeners while the app is in the
      // background: a button pressed once must not act twice.
      if (!data || !("actionIdentifier" in data) || responseListenerCount > 0) return;
      await handler(readResponse(data));
    });
    await Service.registerTaskAsync(taskName);
  },
  banners: null,
};

function toServiceContent(content: NotificationContent): Service.NotificationContentInput {
  const { title, body, category, data } = content;
  return {
    title,
    body,
    data,
    ...(category && { categoryIdentifier: toServiceCategory(category) }),
  };
}

/** The service drops the buttons of a category whose id contains a hyphen. */
function toServiceCategory(category: string): string {
  return category.replaceAll("-", "__");
}

function readCategory(serviceCategory: string): string {
  return serviceCategory.replaceAll("__", "-");
}

function toServiceTrigger(
  trigger: NotificationTrigger,
): Service.SchedulableNotificationTriggerInput {
  const types = Service.SchedulableTriggerInputTypes;
  switch (trigger.type) {
    case "daily":
      return { ...trigger, type: types.DAILY, channelId: CHANNEL };
    case "weekly":
      return { ...trigger, type: types.WEEKLY, channelId: CHANNEL };
    case "date":
      return { type: types.DATE, date: trigger.timeMs, channelId: CHANNEL };
    case "timeInterval":
      return { ...trigger, type: types.TIME_INTERVAL, repeats: false, channelId: CHANNEL };
  }
}

/** Reads what Android reports, which for dates is not what the service's own types say. */
function readTrigger(trigger: unknown): NotificationTrigger | null {
  const reported = trigger as Record<string, number> & { type?: string };
  const { hour = 0, minute = 0, weekday = 0, value = 0, seconds = 0 } = reported ?? {};
  switch (reported?.type) {
    case "daily":
      return { type: "daily", hour, minute };
    case "weekly":
      return { type: "weekly", weekday, hour, minute };
    case "date":
      return { type: "date", timeMs: value };
    case "timeInterval":
      return { type: "timeInterval", seconds };
    default:
      return null;
  }
}

function readResponse(response: Service.NotificationResponse): NotificationResponse {
  const { actionIdentifier, notification } = response;
  return {
    action: actionIdentifier === Service.DEFAULT_ACTION_IDENTIFIER ? TAP_ACTION : actionIdentifier,
    notification: {
      identifier: notification.request.identifier,
      content: readContent(notification.request.content),
      deliveredAtMs: notification.date,
    },
  };
}

function readContent(content: Service.NotificationContent): NotificationContent {
  return {
    title: content.title ?? "",
    body: content.body ?? "",
    data: readData(content),
    ...(content.categoryIdentifier && { category: readCategory(content.categoryIdentifier) }),
  };
}

/** In a background task the data still comes as the JSON text that the service stores. */
function readData(content: Service.NotificationContent & { dataString?: string }) {
  return content.data ?? parseObject(content.dataString ?? "") ?? {};
}
