import { create } from "zustand";
import {
  getReminders,
  insertReminder,
  softDeleteReminder,
  switchReminderRow,
  updateReminderRow,
} from "@/db/tables/reminders";
import type { Database } from "@/platform/database/database.types";
import {
  isExpiredOneOff,
  keepOneForm,
  type Reminder,
  type ReminderRecurrence,
} from "@/records/reminder";
import { newId } from "@/values/newId";
import { Turns } from "@/values/Turns";
import { cancelReminder } from "./scheduleReminder";

type ReminderPatch = Partial<Omit<Reminder, "id" | "kind">>;

interface ReminderState {
  /** By time of day when loaded; new ones follow at the end. */
  reminders: Reminder[];
  /** Whether the reminders were ever read: before that, an empty list says nothing. */
  isLoaded: boolean;
  hydrate: (db: Database) => Promise<void>;
  /** Keeps one form only: the tag, else the hourly window, else the date, else the weekdays. */
  addReminder: (
    db: Database,
    label: string,
    hour: number,
    minute: number,
    conditionTagId?: string | null,
    recurrence?: ReminderRecurrence,
  ) => Promise<Reminder>;
  updateReminder: (db: Database, id: string, patch: ReminderPatch) => Promise<void>;
  /** Does nothing to built-in reminders. */
  removeReminder: (db: Database, id: string) => Promise<void>;
  /** Off also cancels its notifications; on leaves scheduling to the caller. */
  setReminderEnabled: (db: Database, id: string, enabled: boolean) => Promise<void>;
  disableExpiredOneOffs: (db: Database) => Promise<void>;
}

export const useReminderStore = create<ReminderState>((set, get) => {
  /** So that the list in memory is always that of the last read or write. */
  const turns = new Turns();

  const patchHeld = (id: string, patch: ReminderPatch) =>
    set(({ reminders }) => ({
      reminders: reminders.map((held) => (held.id === id ? { ...held, ...patch } : held)),
    }));

  const switchTo = async (db: Database, id: string, enabled: boolean) => {
    await switchReminderRow(db, id, enabled);
    patchHeld(id, { enabled });
  };

  return {
    reminders: [],
    isLoaded: false,

    hydrate: (db) =>
      turns.take(async () => set({ reminders: await getReminders(db), isLoaded: true })),

    addReminder: (db, label, hour, minute, conditionTagId = null, recurrence = {}) =>
      turns.take(async () => {
        const reminder: Reminder = {
          id: newId(),
          label,
          hour,
          minute,
          enabled: true,
          conditionTagId,
          ...keepOneForm(conditionTagId, recurrence),
          kind: null,
        };
        await insertReminder(db, reminder);
        set(({ reminders }) => ({ reminders: [...reminders, reminder] }));
        return reminder;
      }),

    updateReminder: (db, id, patch) =>
      turns.take(async () => {
        await updateReminderRow(db, id, patch);
        patchHeld(id, patch);
      }),

    // Notifications are cancelled last: a failed write leaves a reminder that still rings.
    removeReminder: async (db, id) => {
      if (get().reminders.find((held) => held.id === id)?.kind) return;
      await turns.take(async () => {
        await softDeleteReminder(db, id);
        set(({ reminders }) => ({ reminders: reminders.filter((held) => held.id !== id) }));
      });
      await cancelReminder(id);
    },

    setReminderEnabled: async (db, id, enabled) => {
      await turns.take(() => switchTo(db, id, enabled));
      if (!enabled) await cancelReminder(id);
    },

    disableExpiredOneOffs: (db) =>
      turns.take(async () => {
        const expired = get().reminders.filter(
          (reminder) => reminder.enabled && reminder.kind === null && isExpiredOneOff(reminder),
        );
        await Promise.all(expired.map(({ id }) => switchTo(db, id, false)));
      }),
  };
});
