import { getEnabledRemindersForTag } from "@/db/reminders";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { ensureLocalNotificationsReady } from "@/notifications/ensureLocalNotificationsReady";
import type { Database } from "@/platform/database/database.types";
import { notifications } from "@/platform/notifications";
import { DEFAULT_REMINDER_BODY, REMINDER_TITLE } from "@/records/reminder";
import { fireReminderId, reminderContent } from "./reminderNotifications";

export const TAG_FIRE_DELAY_SECONDS = 10;

/**
 * Lets the reminders that wait for the tag ring shortly. Further entries with it put them off, so
 * that a meal of several foods rings once.
 */
export async function notifyTagLogged(db: Database, tagId: string): Promise<void> {
  const reminders = await getEnabledRemindersForTag(db, tagId);
  if (reminders.length === 0 || !(await ensureLocalNotificationsReady())) return;
  await useNotificationStore.restored;
  const fireAt = Date.now() + TAG_FIRE_DELAY_SECONDS * 1000;
  await Promise.all(
    reminders.map(async ({ id, label }) => {
      const identifier = fireReminderId(id);
      const body = label || DEFAULT_REMINDER_BODY;
      await notifications.schedule(identifier, reminderContent(id, body), {
        type: "timeInterval",
        seconds: TAG_FIRE_DELAY_SECONDS,
      });
      useNotificationStore
        .getState()
        .addPendingFire({ identifier, reminderId: id, fireAt, title: REMINDER_TITLE, body });
    }),
  );
}
