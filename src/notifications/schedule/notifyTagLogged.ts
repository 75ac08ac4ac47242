import { getEnabledRemindersForTag } from "@/db/tables/reminders";
import { ensureLocalNotificationsReady } from "@/notifications/ensureLocalNotificationsReady";
import type { Database } from "@/platform/database/database.types";
import { DEFAULT_REMINDER_BODY, REMINDER_TITLE } from "@/records/reminder";
import { fireReminderId } from "./reminderNotifications";
import { reminderTurns } from "./reminderTurns";
import { ringSoon } from "./ringSoon";

const TAG_FIRE_DELAY_SECONDS = 10;

/**
 * Lets the reminders that wait for the tag ring shortly. Further entries with it put them off, so
 * that a meal of several foods rings once.
 */
export async function notifyTagLogged(db: Database, tagId: string): Promise<void> {
  const reminders = await getEnabledRemindersForTag(db, tagId);
  if (reminders.length === 0 || !(await ensureLocalNotificationsReady())) return;
  await Promise.all(
    reminders.map(({ id }) => reminderTurns(id).take(() => ringIfWaiting(db, tagId, id))),
  );
}

/** The reminder may have been changed, or switched off, while the user was asked for permission. */
async function ringIfWaiting(db: Database, tagId: string, id: string): Promise<void> {
  const reminder = (await getEnabledRemindersForTag(db, tagId)).find((held) => held.id === id);
  if (!reminder) return;
  const fire = {
    identifier: fireReminderId(id),
    reminderId: id,
    title: REMINDER_TITLE,
    body: reminder.label || DEFAULT_REMINDER_BODY,
  };
  await ringSoon(fire, TAG_FIRE_DELAY_SECONDS);
}
