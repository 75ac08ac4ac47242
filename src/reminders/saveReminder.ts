import { ensureLocalNotificationsReady } from "@/notifications/ensureLocalNotificationsReady";
import { scheduleReminder } from "@/notifications/schedule/scheduleReminder";
import { syncCutNudgeReminder } from "@/notifications/schedule/syncCutNudgeReminder";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { isCutNudgeReminder, type Reminder } from "@/records/reminder";
import { buildRecurrence, type ReminderDraft } from "./reminderDraft";

/**
 * Stores a new reminder, or what was edited, and lets it ring at its new times. `onLacksPermission`
 * hears of it when it can't ring.
 */
export async function saveReminder(
  db: Database,
  edited: Reminder | null,
  draft: ReminderDraft,
  onLacksPermission: () => void,
): Promise<void> {
  const { addReminder, updateReminder } = useReminderStore.getState();
  const { hour, minute } = draft;
  if (edited && isCutNudgeReminder(edited)) {
    await updateReminder(db, edited.id, { hour, minute });
    await rescheduleCutNudge(db, edited.id, onLacksPermission).catch(
      logFailure("rescheduleCutNudge"),
    );
    return;
  }

  const label = draft.label.trim();
  const conditionTagId = draft.isConditional ? draft.tagId : null;
  const recurrence = buildRecurrence(draft);
  if (edited) {
    const patch = { label, hour, minute, conditionTagId, ...recurrence };
    await updateReminder(db, edited.id, patch);
  }
  const { id } = edited ?? (await addReminder(db, label, hour, minute, conditionTagId, recurrence));
  // The form doesn't wait, since the user may first be asked for permission. What is not scheduled
  // now will be on the next return to the app.
  scheduleStored(id)
    .then((canRing) => canRing || onLacksPermission())
    .catch(logFailure("scheduleStored"));
}

async function rescheduleCutNudge(db: Database, id: string, onLacksPermission: () => void) {
  if (storedReminder(id)?.enabled && !(await ensureLocalNotificationsReady())) onLacksPermission();
  await syncCutNudgeReminder(db);
}

/**
 * Schedules a reminder as it is now: it may have been switched off while its form was open. False
 * when notifications are not permitted.
 */
export async function scheduleStored(id: string): Promise<boolean> {
  const reminder = storedReminder(id);
  return reminder ? scheduleReminder(reminder) : true;
}

function storedReminder(id: string): Reminder | undefined {
  return useReminderStore.getState().reminders.find((reminder) => reminder.id === id);
}
