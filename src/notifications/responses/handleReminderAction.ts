import { refreshNotificationCenter } from "@/notifications/center/refreshNotificationCenter";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { snoozeReminderId } from "@/notifications/schedule/reminderNotifications";
import { reminderTurns } from "@/notifications/schedule/reminderTurns";
import { ringSoon } from "@/notifications/schedule/ringSoon";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import { notifications } from "@/platform/notifications/notifications";
import type {
  NotificationContent,
  NotificationResponse,
} from "@/platform/notifications/notifications.types";
import { ResponseKeys } from "./ResponseKeys";
import { readSeparately } from "./readSeparately";

export const ACTION_SNOOZE = "snooze";
export const ACTION_MARK_READ = "mark-read";
const SNOOZE_MINUTES = 10;

/** A press can reach both the background task and the listener of the app that it wakes. */
const handledResponses = new ResponseKeys();

/** Does what the buttons of a reminder's notification say, also while the app is closed. */
export async function handleReminderAction(response: NotificationResponse): Promise<void> {
  const { action, notification } = response;
  const { content, identifier, deliveredAtMs } = notification;
  const reminderId = content.data?.reminderId;
  if (action !== ACTION_SNOOZE && action !== ACTION_MARK_READ) return;
  if (typeof reminderId !== "string" || !handledResponses.add(response)) return;

  await useNotificationStore.restored;
  await notifications.dismiss(identifier);
  if (action === ACTION_SNOOZE) await snooze(reminderId, content);
  else await markRead(reminderId, deliveredAtMs);
}

/** To be called while the app's code loads: the phone runs that code when the app is closed. */
export function defineReminderActionTask(): Promise<void> {
  return notifications.defineResponseTask("reminder-actions", handleReminderAction);
}

function snooze(reminderId: string, { title, body }: NotificationContent): Promise<void> {
  const fire = { identifier: snoozeReminderId(reminderId), reminderId, title, body };
  return reminderTurns(reminderId).take(() => ringSoon(fire, SNOOZE_MINUTES * 60));
}

async function markRead(reminderId: string, deliveredAtMs: number): Promise<void> {
  const { isLoaded, hydrate } = useReminderStore.getState();
  if (!isLoaded) await readSeparately(hydrate);
  await refreshNotificationCenter();

  const { entries, markRead } = useNotificationStore.getState();
  const prefixes = [`reminder-${reminderId}-`, `reminder-fire-${reminderId}-`];
  const [nearest] = entries
    .filter(({ id, read }) => !read && prefixes.some((prefix) => id.startsWith(prefix)))
    .sort((a, b) => distance(a) - distance(b));
  if (nearest) markRead(nearest.id);

  function distance(entry: { createdAt: number }) {
    return Math.abs(entry.createdAt - deliveredAtMs);
  }
}
