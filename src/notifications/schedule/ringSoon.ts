import {
  type PendingFire,
  useNotificationStore,
} from "@/notifications/center/useNotificationStore";
import { notifications } from "@/platform/notifications/notifications";
import { reminderContent } from "./reminderNotifications";

/** Lets a reminder ring once, some seconds from now. To be called in the reminder's turn. */
export async function ringSoon(fire: Omit<PendingFire, "fireAt">, seconds: number): Promise<void> {
  const { identifier, reminderId, body } = fire;
  await useNotificationStore.restored;
  // Taken before scheduling: the centre must find it due when its notification arrives.
  const fireAt = Date.now() + seconds * 1000;
  const content = reminderContent(reminderId, body);
  await notifications.schedule(identifier, content, { type: "timeInterval", seconds });
  useNotificationStore.getState().addPendingFire({ ...fire, fireAt });
}
