import {
  ensureChannel,
  hasNotificationPermission,
} from "@/notifications/ensureLocalNotificationsReady";
import { notifications } from "@/platform/notifications/notifications";
import { isCutNudgeReminder, isExpiredOneOff, type Reminder } from "@/records/reminder";
import { reminderSchedule } from "./reminderNotifications";
import { renewReminder } from "./scheduleReminder";
import { useReminderStore } from "./useReminderStore";

/**
 * Schedules all enabled reminders anew. Once the system has stopped the app, the phone has forgotten
 * them and still lists them as scheduled. Never asks the user.
 */
export function renewReminderNotifications(): Promise<void> {
  return renewWhere(() => true);
}

/**
 * Schedules enabled reminders that have lost a notification, as on a new phone, or never got one
 * because permission came later; all of them when the clock has jumped. Never asks the user.
 */
export async function repairReminderNotifications(): Promise<void> {
  if (hasClockJumped()) return renewReminderNotifications();
  const scheduled = new Set((await notifications.scheduled()).map(({ identifier }) => identifier));
  await renewWhere((reminder) =>
    reminderSchedule(reminder).some(({ identifier }) => !scheduled.has(identifier)),
  );
}

let lastClock = readClock();

/**
 * The phone works out the moment of the next ring beforehand. After a flight, or once the date was set
 * back, that is another hour or day than the reminder's.
 */
function hasClockJumped(): boolean {
  const { timeMs, zone } = lastClock;
  lastClock = readClock();
  return lastClock.timeMs < timeMs || lastClock.zone !== zone;
}

function readClock() {
  const now = new Date();
  return { timeMs: now.getTime(), zone: now.getTimezoneOffset() };
}

/** After a refresh of the centre. The cut nudge is scheduled elsewhere. */
async function renewWhere(isWanted: (reminder: Reminder) => boolean): Promise<void> {
  if (!(await hasNotificationPermission())) return;
  await ensureChannel();
  // Read last: a reminder switched off in the meantime must stay silent.
  const reminders = useReminderStore
    .getState()
    .reminders.filter((reminder) => reminder.enabled && !isCutNudgeReminder(reminder))
    .filter((reminder) => !isExpiredOneOff(reminder) && isWanted(reminder));
  await Promise.all(reminders.map(renewReminder));
}
