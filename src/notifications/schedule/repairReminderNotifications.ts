import { hasNotificationPermission } from "@/notifications/ensureLocalNotificationsReady";
import { notifications } from "@/platform/notifications";
import { isCutNudgeReminder } from "@/records/reminder";
import { isPastOneOff, reminderSchedule } from "./reminderNotifications";
import { scheduleReminder } from "./scheduleReminder";
import { useReminderStore } from "./useReminderStore";

/**
 * Schedules enabled reminders that have lost a notification, as on a new phone, or never got one
 * because permission came later. Never asks the user.
 */
export async function repairReminderNotifications(): Promise<void> {
  if (!(await hasNotificationPermission())) return;
  const scheduled = new Set((await notifications.scheduled()).map(({ identifier }) => identifier));
  // Read last: a reminder switched off in the meantime must stay silent.
  const silent = useReminderStore
    .getState()
    .reminders.filter((reminder) => reminder.enabled && !isCutNudgeReminder(reminder))
    .filter((reminder) => !isPastOneOff(reminder))
    .filter((reminder) =>
      reminderSchedule(reminder).some(({ identifier }) => !scheduled.has(identifier)),
    );
  await Promise.all(silent.map(scheduleReminder));
}
