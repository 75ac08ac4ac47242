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
 * For a reminder that is new or has changed: replaces what the phone has scheduled for it, and starts
 * its watermark anew. False when notifications are not permitted, which the user may be asked for.
 * Leaves the cut nudge to `syncCutNudgeReminder`.
 */
export async function scheduleReminder(reminder: Reminder): Promise<boolean> {
  if (isCutNudgeReminder(reminder)) return true;
  return reminderTurns(reminder.id).take(() => replaceNotifications(reminder));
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

async function replaceNotifications(reminder: Reminder): Promise<boolean> {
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
  await scheduleNotifications(reminder);
  return true;
}

/**
 * For a reminder that has not changed, but that the phone may have lost. Only where notifications are
 * permitted.
 */
export function scheduleReminderAgain(reminder: Reminder): Promise<void> {
  return reminderTurns(reminder.id).take(() => scheduleNotifications(reminder));
}

async function scheduleNotifications(reminder: Reminder): Promise<void> {
  if (isExpiredOneOff(reminder)) return;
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
