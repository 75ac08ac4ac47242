import { parseList } from "@/values/parseList";
import { logFailure } from "../logFailure";
import { type DeliveredNotification, type Notifications, TAP_ACTION } from "./notifications.types";
import { type QueuedNotification, simulateNotifications } from "./simulateNotifications";

const STORAGE_KEY = "scheduled-notifications";
const hasSystemNotifications = "Notification" in globalThis;
const systemNotifications = new Map<string, Notification>();

const simulation = simulateNotifications({
  isPermitted: () => !hasSystemNotifications || Notification.permission === "granted",
  requestPermission: async () =>
    !hasSystemNotifications || (await Notification.requestPermission()) === "granted",
  queue: parseList(localStorage.getItem(STORAGE_KEY)) as QueuedNotification[],
  onQueueChange: (queue) => localStorage.setItem(STORAGE_KEY, JSON.stringify(queue)),
  onShow: (notification, isDrawn) => {
    if (document.hidden || !isDrawn) showSystemNotification(notification);
  },
  onHide: (identifier) => {
    systemNotifications.get(identifier)?.close();
    systemNotifications.delete(identifier);
  },
});

/**
 * Delivers only while the page is open; what came due in between appears when it opens again.
 * The browser's own notifications can be tapped but have no buttons: those are in `banners`.
 */
export const notifications: Notifications = simulation;

// A timer per notification would be late after the computer has slept, and cannot wait a month.
setInterval(() => simulation.deliverDue(Date.now()), 1000);

function showSystemNotification({ identifier, content }: DeliveredNotification) {
  if (!hasSystemNotifications || Notification.permission !== "granted") return;
  const shown = new Notification(content.title, { body: content.body, tag: identifier });
  shown.onclick = () => {
    window.focus();
    simulation.banners
      .respond(identifier, TAP_ACTION)
      .catch(logFailure("Answering a notification"));
  };
  systemNotifications.set(identifier, shown);
}
