import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { ensureLocalNotificationsReady } from "@/notifications/ensureLocalNotificationsReady";
import { notifications } from "@/platform/notifications";
import {
  DEFAULT_REMINDER_BODY,
  isCutNudgeReminder,
  type Reminder,
  reminderForm,
} from "@/records/reminder";
import { Turns } from "@/values/Turns";
import {
  fireReminderId,
  isPastOneOff,
  reminderContent,
  reminderSchedule,
  scheduleIdentifiers,
  snoozeReminderId,
} from "./reminderNotifications";

/**
 * Brings what the phone has scheduled for a reminder in line with it. False when notifications are
 * not permitted, which the user may be asked for. The cut nudge is scheduled elsewhere.
 */
export async function scheduleReminder(reminder: Reminder): Promise<boolean> {
  if (isCutNudgeReminder(reminder)) return true;
  return turnsOf(reminder.id).take(() => schedule(reminder));
}

/** Nothing of the reminder rings any more. Notifications already shown stay. */
export function cancelReminder(reminderId: string): Promise<void> {
  return turnsOf(reminderId).take(async () => {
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
  const { id, label, enabled, kind } = reminder;
  await useNotificationStore.restored;
  const center = useNotificationStore.getState();
  await cancelAll(scheduleIdentifiers(id));
  center.clearReminderWatermark(id);
  if (!enabled) return true;
  if (!(await ensureLocalNotificationsReady())) return false;
  if (reminderForm(reminder).type === "tag") return true;

  center.setReminderWatermark(id, Date.now());
  if (isPastOneOff(reminder)) return true;
  const content = reminderContent(id, label || DEFAULT_REMINDER_BODY, kind);
  await Promise.all(
    reminderSchedule(reminder).map(({ identifier, trigger }) =>
      notifications.schedule(identifier, content, trigger),
    ),
  );
  return true;
}

async function cancelAll(identifiers: readonly string[]): Promise<void> {
  await Promise.all(identifiers.map((identifier) => notifications.cancel(identifier)));
}

const turnsByReminder = new Map<string, Turns>();

/** A reminder switched off while it is still being scheduled must end up silent. */
function turnsOf(reminderId: string): Turns {
  const turns = turnsByReminder.get(reminderId) ?? new Turns();
  turnsByReminder.set(reminderId, turns);
  return turns;
}
