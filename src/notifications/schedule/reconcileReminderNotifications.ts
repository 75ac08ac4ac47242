import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { notifications } from "@/platform/notifications/notifications";
import { isExpiredOneOff, type Reminder } from "@/records/reminder";
import { isReminderNotificationId, reminderIdentifiers } from "./reminderNotifications";

/**
 * Only cancels: what is scheduled for reminders that are gone or switched off. A one-off whose time
 * has passed is switched off by itself, while its snooze may still be waiting.
 */
export async function reconcileReminderNotifications(
  reminders: readonly Reminder[],
): Promise<void> {
  const owners = reminders.filter((reminder) => reminder.enabled || isExpiredOneOff(reminder));
  const owned = new Set(owners.flatMap(reminderIdentifiers));
  const scheduled = (await notifications.scheduled()).map(({ identifier }) => identifier);
  const strays = scheduled.filter(isReminderNotificationId).filter((id) => !owned.has(id));
  if (strays.length === 0) return;
  await Promise.all(strays.map((identifier) => notifications.cancel(identifier)));
  useNotificationStore.getState().removePendingFires(strays);
}
