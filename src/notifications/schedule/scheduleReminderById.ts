import { ensureLocalNotificationsReady } from "@/notifications/ensureLocalNotificationsReady";
import type { Database } from "@/platform/database/database.types";
import { isCutNudgeReminder } from "@/records/reminder";
import { scheduleReminder } from "./scheduleReminder";
import { syncCutNudgeReminder } from "./syncCutNudgeReminder";
import { useReminderStore } from "./useReminderStore";

/**
 * Schedules a reminder of any kind, the cut nudge too, as it is now: it may have been switched off while
 * its form was open. False when notifications are not permitted, which the user may be asked for.
 */
export async function scheduleReminderById(db: Database, id: string): Promise<boolean> {
  const reminder = useReminderStore.getState().reminders.find((held) => held.id === id);
  if (!reminder) return true;
  if (!isCutNudgeReminder(reminder)) return scheduleReminder(reminder);
  const canRing = !reminder.enabled || (await ensureLocalNotificationsReady());
  await syncCutNudgeReminder(db);
  return canRing;
}
