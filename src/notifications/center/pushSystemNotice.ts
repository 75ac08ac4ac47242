import { type NotificationRoute, useNotificationStore } from "./useNotificationStore";

/** Tells the user, in the notification centre, about something the app did by itself. */
export function pushSystemNotice(
  title: string,
  body: string,
  route?: NotificationRoute,
  createdAt: number = Date.now(),
): void {
  const id = `system-${createdAt}-${Math.random().toString(36).slice(2, 8)}`;
  useNotificationStore
    .getState()
    .addMany([{ id, basket: "system", title, body, createdAt, read: false, route, dedupeKey: id }]);
}
