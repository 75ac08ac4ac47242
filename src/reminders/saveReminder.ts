import { scheduleReminderById } from "@/notifications/schedule/scheduleReminderById";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { isCutNudgeReminder, isExpiredOneOff, type Reminder } from "@/records/reminder";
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
  const label = draft.label.trim();
  const conditionTagId = draft.isConditional ? draft.tagId : null;
  const recurrence = buildRecurrence(draft);
  if (edited) {
    // The app switches off one whose time has passed: a new time is to ring.
    const switchOn = isExpiredOneOff(edited) && { enabled: true };
    const patch = { label, hour, minute, conditionTagId, ...recurrence, ...switchOn };
    await updateReminder(db, edited.id, patch);
  }
  const saved = edited ?? (await addReminder(db, label, hour, minute, conditionTagId, recurrence));

  const scheduling = scheduleReminderById(db, saved.id)
    .then((canRing) => canRing || onLacksPermission())
    .catch(logFailure("Scheduling a saved reminder"));
  // The user may first be asked for permission, for which only the form of the built-in reminder
  // waits. What is not scheduled now will be on the next return to the app.
  if (isCutNudgeReminder(saved)) await scheduling;
}
