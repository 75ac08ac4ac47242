import { ensureInternalReminders } from "@/db/tables/reminders";
import { refreshNotificationCenter } from "@/notifications/center/refreshNotificationCenter";
import {
  ensureChannel,
  hasNotificationPermission,
} from "@/notifications/ensureLocalNotificationsReady";
import type { Database } from "@/platform/database/database.types";
import { notifications } from "@/platform/notifications/notifications";
import { isCutNudgeReminder, type Reminder } from "@/records/reminder";
import { reconcileReminderNotifications } from "./reconcileReminderNotifications";
import { reminderSchedule } from "./reminderNotifications";
import { scheduleReminderAgain } from "./scheduleReminder";
import { useReminderStore } from "./useReminderStore";

/**
 * Once per start. The centre comes before past one-offs are switched off: it leaves out what is
 * off, and a one-off may have rung while the app was closed.
 */
export async function startReminders(db: Database): Promise<void> {
  const { hydrate, disableExpiredOneOffs } = useReminderStore.getState();
  await ensureInternalReminders(db);
  await hydrate(db);
  await refreshNotificationCenter();
  await disableExpiredOneOffs(db);
  await reconcileReminderNotifications(useReminderStore.getState().reminders);
  // Once the system has stopped the app, the phone has forgotten what it still lists as scheduled.
  await scheduleAgain(() => true);
}

/** On each return to the app. */
export async function resumeReminders(): Promise<void> {
  await refreshNotificationCenter();
  if (hasClockJumped()) return scheduleAgain(() => true);
  // A notification may be missing, as on a new phone, or because permission came later.
  const scheduled = new Set((await notifications.scheduled()).map(({ identifier }) => identifier));
  await scheduleAgain((reminder) =>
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

/**
 * For reminders that have not changed, but that the phone may have lost. Never asks the user. Leaves the
 * watermarks to the refresh of the centre before it, and the cut nudge to `syncCutNudgeReminder`.
 */
async function scheduleAgain(isWanted: (reminder: Reminder) => boolean): Promise<void> {
  if (!(await hasNotificationPermission())) return;
  await ensureChannel();
  // Read last: a reminder switched off in the meantime must stay silent.
  const reminders = useReminderStore
    .getState()
    .reminders.filter(
      (reminder) => reminder.enabled && !isCutNudgeReminder(reminder) && isWanted(reminder),
    );
  await Promise.all(reminders.map(scheduleReminderAgain));
}
