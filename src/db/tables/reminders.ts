import { insertReminderRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow } from "@/db/rows/updateRow";
import type { Database, RunResult } from "@/platform/database/database.types";
import {
  INTERNAL_CUT_NUDGE_ID,
  parseWeekdays,
  REMINDER_KIND_CUT_NUDGE,
  REMINDER_KIND_TRAINING_PLAN,
  type Reminder,
  serializeWeekdays,
} from "@/records/reminder";
import type { ReminderRow } from "@/records/rows.types";
import { getActivePlan } from "./trainingPlans";

/** The time of what the app itself adds, until the user changes it: any synced copy is newer. */
export const INTERNAL_SEED_UPDATED_AT = "1970-01-01T00:00:00.000Z";

/** Plan reminders fire on Sunday at 19:00. */
const TRAINING_PLAN_REMINDER_WEEKDAY = 7;
const TRAINING_PLAN_REMINDER_HOUR = 19;

export function trainingPlanReminderId(planId: string): string {
  return `training-plan-${planId}`;
}

/** By time of day, built-in ones included. */
export function getReminders(db: Database): Promise<Reminder[]> {
  return listReminders(db, "true");
}

export function getEnabledRemindersForTag(db: Database, tagId: string): Promise<Reminder[]> {
  return listReminders(db, "condition_tag_id = ? AND enabled = 1", tagId);
}

export async function getReminderById(db: Database, id: string): Promise<Reminder | null> {
  const [reminder] = await listReminders(db, "id = ?", id);
  return reminder ?? null;
}

async function listReminders(db: Database, where: string, ...values: string[]) {
  const rows = await db.all<ReminderRow>(
    `SELECT * FROM reminders WHERE deleted_at IS NULL AND ${where} ORDER BY hour, minute, rowid`,
    values,
  );
  return rows.map(toReminder);
}

function toReminder(row: ReminderRow): Reminder {
  return {
    id: row.id,
    label: row.label,
    hour: row.hour,
    minute: row.minute,
    enabled: row.enabled !== 0,
    conditionTagId: row.condition_tag_id,
    weekdays: parseWeekdays(row.weekdays),
    date: row.date,
    endHour: row.end_hour,
    intervalHours: row.interval_hours,
    kind: row.kind,
  };
}

export function getDeletedReminders(db: Database): Promise<ReminderRow[]> {
  return db.all("SELECT * FROM reminders WHERE deleted_at IS NOT NULL");
}

type ReminderFields = Omit<Reminder, "id" | "kind">;

type NewReminder = Pick<Reminder, "id" | "label" | "hour" | "minute"> &
  Partial<Omit<ReminderFields, "enabled">>;

/** Adds a reminder of the user's own, switched on. */
export function insertReminder(db: Database, reminder: NewReminder): Promise<RunResult> {
  return insertReminderRow(db, {
    id: reminder.id,
    label: reminder.label,
    hour: reminder.hour,
    minute: reminder.minute,
    enabled: 1,
    condition_tag_id: reminder.conditionTagId,
    weekdays: serializeWeekdays(reminder.weekdays ?? []),
    date: reminder.date,
    end_hour: reminder.endHour,
    interval_hours: reminder.intervalHours,
  });
}

/**
 * Changes the given fields of any reminder, a built-in one too. `switchReminderRow` is for a reminder
 * that is only switched on or off.
 */
export function updateReminderRow(
  db: Database,
  id: string,
  patch: Partial<ReminderFields>,
): Promise<RunResult> {
  const { enabled, weekdays } = patch;
  return updateRow(db, "reminders", id, {
    label: patch.label,
    hour: patch.hour,
    minute: patch.minute,
    enabled: enabled === undefined ? undefined : Number(enabled),
    condition_tag_id: patch.conditionTagId,
    weekdays: weekdays && serializeWeekdays(weekdays),
    date: patch.date,
    end_hour: patch.endHour,
    interval_hours: patch.intervalHours,
  });
}

/**
 * Leaves `updated_at` as it is: each phone has switches of its own, and one that is pressed must not
 * outdo what another phone has changed.
 */
export function switchReminderRow(db: Database, id: string, enabled: boolean): Promise<RunResult> {
  return db.run("UPDATE reminders SET enabled = ? WHERE id = ?", [Number(enabled), id]);
}

/** Only a reminder of the user's own. */
export function softDeleteReminder(db: Database, id: string): Promise<RunResult> {
  return softDelete(db, "reminders", "id = ? AND kind IS NULL", [id]);
}

/** Leaves a cut nudge that exists, or existed, as it is. */
export async function ensureInternalReminders(db: Database): Promise<void> {
  await insertReminderRow(
    db,
    {
      id: INTERNAL_CUT_NUDGE_ID,
      label: "",
      hour: 9,
      minute: 0,
      enabled: 1,
      kind: REMINDER_KIND_CUT_NUDGE,
      updated_at: INTERNAL_SEED_UPDATED_AT,
    },
    { onConflict: "ignore" },
  );
}

/** Brings back a deleted or changed reminder of the plan as it was at first. */
export function upsertTrainingPlanReminder(
  db: Database,
  planId: string,
  label: string,
): Promise<RunResult> {
  return insertReminderRow(
    db,
    {
      id: trainingPlanReminderId(planId),
      label,
      hour: TRAINING_PLAN_REMINDER_HOUR,
      minute: 0,
      enabled: 1,
      weekdays: serializeWeekdays([TRAINING_PLAN_REMINDER_WEEKDAY]),
      kind: REMINDER_KIND_TRAINING_PLAN,
    },
    { onConflict: "replace" },
  );
}

/**
 * For good, since only this device has taken in other plans. The others stay: those of the active plan,
 * and what a sync has yet to tell about deleted ones.
 */
export function deleteStrayPlanReminders(db: Database): Promise<void> {
  return db.transaction(async (tx) => {
    const plan = await getActivePlan(tx);
    await tx.run("DELETE FROM reminders WHERE kind = ? AND deleted_at IS NULL AND id IS NOT ?", [
      REMINDER_KIND_TRAINING_PLAN,
      plan && trainingPlanReminderId(plan.id),
    ]);
  });
}

export function softDeleteTrainingPlanReminder(db: Database, id: string): Promise<RunResult> {
  return softDelete(db, "reminders", "id = ? AND kind = ?", [id, REMINDER_KIND_TRAINING_PLAN]);
}
