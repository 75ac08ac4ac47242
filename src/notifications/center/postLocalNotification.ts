import { ensureLocalNotificationsReady } from "@/notifications/ensureLocalNotificationsReady";
import { notifications } from "@/platform/notifications/notifications";
import { pushSystemNotice } from "./pushSystemNotice";
import type { NotificationRoute } from "./useNotificationStore";

/** Puts a notice into the notification centre and, where permitted, also shows it at once. */
export async function postLocalNotification(
  title: string,
  body: string,
  route?: NotificationRoute,
): Promise<void> {
  pushSystemNotice(title, body, route);
  if (await ensureLocalNotificationsReady()) await notifications.show({ title, body });
}
