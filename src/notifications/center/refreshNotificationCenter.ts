import { hasNotificationPermission } from "@/notifications/ensureLocalNotificationsReady";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import {
  DEFAULT_REMINDER_BODY,
  isCutNudgeReminder,
  REMINDER_TITLE,
  type Reminder,
  reminderForm,
  reminderOccurrencesBetween,
} from "@/records/reminder";
import { BASKETS, type NotificationEntry, useNotificationStore } from "./useNotificationStore";

/** Adds what has rung since the last time; the phone rings without telling the app. */
export async function refreshNotificationCenter(): Promise<void> {
  await useNotificationStore.restored;
  const isAllowed = await hasNotificationPermission();
  const { isLoaded, reminders } = useReminderStore.getState();
  // Without the reminders, all of them would count as deleted.
  if (!isLoaded) return;
  const followed = reminders.filter((reminder) => !isCutNudgeReminder(reminder));
  useNotificationStore.getState().pruneWatermarks(followed.map(({ id }) => id));
  // What is due after the user has switched notifications off is added once they are on again.
  if (isAllowed) materializeMissedReminders(followed);
}

/** Only for a restored centre. */
function materializeMissedReminders(reminders: readonly Reminder[]): void {
  const nowMs = Date.now();
  const center = useNotificationStore.getState();
  const missed: NotificationEntry[] = [];
  for (const reminder of reminders) {
    if (!reminder.enabled || reminderForm(reminder).type === "tag") continue;
    const { id, label } = reminder;
    const watermark = center.reminderWatermarks[id] ?? nowMs;
    for (const time of reminderOccurrencesBetween(reminder, watermark, nowMs)) {
      missed.push(
        reminderEntry(
          `reminder-${id}-${time}`,
          REMINDER_TITLE,
          label || DEFAULT_REMINDER_BODY,
          time,
        ),
      );
    }
    center.setReminderWatermark(id, nowMs);
  }
  for (const { reminderId, fireAt, title, body } of center.consumeDueFires(nowMs)) {
    missed.push(reminderEntry(`reminder-fire-${reminderId}-${fireAt}`, title, body, fireAt));
  }
  missed.sort((a, b) => b.createdAt - a.createdAt);
  center.addMany(missed.slice(0, BASKETS.reminders.cap));
}

function reminderEntry(
  id: string,
  title: string,
  body: string,
  createdAt: number,
): NotificationEntry {
  return { id, basket: "reminders", title, body, createdAt, read: false, dedupeKey: id };
}
