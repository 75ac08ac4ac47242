import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { ensureLocalNotificationsReady } from "@/notifications/ensureLocalNotificationsReady";
import { notifications } from "@/platform/notifications/notifications";
import {
  DEFAULT_REMINDER_BODY,
  isCutNudgeReminder,
  isExpiredOneOff,
  type Reminder,
  reminderForm,
} from "@/records/reminder";
import {
  fireReminderId,
  reminderContent,
  reminderSchedule,
  scheduleIdentifiers,
  snoozeReminderId,
} from "./reminderNotifications";
import { reminderTurns } from "./reminderTurns";

/**
 * Brings what the phone has scheduled for a reminder in line with it. False when notifications are
 * not permitted, which the user may be asked for. The cut nudge is scheduled elsewhere.
 */
export async function scheduleReminder(reminder: Reminder): Promise<boolean> {
  if (isCutNudgeReminder(reminder)) return true;
  return reminderTurns(reminder.id).take(() => schedule(reminder));
}

/** Nothing of the reminder rings any more. Notifications already shown stay. */
export function cancelReminder(reminderId: string): Promise<void> {
  return reminderTurns(reminderId).take(async () => {
    await useNotificationStore.restored;
    useNotificationStore.getState().removeReminder(reminderId);
    await cancelAll([
      ...scheduleIdentifiers(reminderId),
      fireReminderId(reminderId),
      snoozeReminderId(reminderId),
    ]);
  });
}

async function schedule(reminder: Reminder): Promise<boolean> {
  const { id, enabled } = reminder;
  await useNotificationStore.restored;
  const center = useNotificationStore.getState();
  // First of all: a refresh of the centre would take the new times since the last one for rung.
  center.clearReminderWatermark(id);
  await cancelAll(scheduleIdentifiers(id));
  if (!enabled) return true;
  if (!(await ensureLocalNotificationsReady())) return false;
  if (reminderForm(reminder).type === "tag") return true;

  center.setReminderWatermark(id, Date.now());
  if (isExpiredOneOff(reminder)) return true;
  await scheduleAll(reminder);
  return true;
}

/**
 * For a reminder that the phone may have forgotten, or never got to know. Only where notifications
 * are permitted. What has rung stays known, so the centre must have been refreshed before.
 */
export function renewReminder(reminder: Reminder): Promise<void> {
  return reminderTurns(reminder.id).take(() => scheduleAll(reminder));
}

async function scheduleAll(reminder: Reminder): Promise<void> {
  const { id, label, kind } = reminder;
  const content = reminderContent(id, label || DEFAULT_REMINDER_BODY, kind);
  await Promise.all(
    reminderSchedule(reminder).map(({ identifier, trigger }) =>
      notifications.schedule(identifier, content, trigger),
    ),
  );
}

async function cancelAll(identifiers: readonly string[]): Promise<void> {
  await Promise.all(identifiers.map((identifier) => notifications.cancel(identifier)));
}
