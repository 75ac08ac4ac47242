import {
  getReminderById,
  softDeleteTrainingPlanReminder,
  trainingPlanReminderId,
  upsertTrainingPlanReminder,
} from "@/db/tables/reminders";
import { getPlan, setPlanReminderId } from "@/db/tables/trainingPlans";
import { i18n } from "@/i18n/i18n";
import { hasNotificationPermission } from "@/notifications/ensureLocalNotificationsReady";
import { registerTrainingPlanCategory } from "@/notifications/responses/registerReminderCategory";
import { cancelReminder } from "@/notifications/schedule/scheduleReminder";
import { scheduleReminderById } from "@/notifications/schedule/scheduleReminderById";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { TrainingPlanRow } from "@/records/rows.types";

/*
 * While a plan is active, a reminder on Sunday evening leads to its next week.
 */

/** For a new plan. Gives the reminder's id; the user may be asked to permit notifications. */
export async function startTrainingPlanReminder(db: Database, planId: string): Promise<string> {
  const reminderId = await db.transaction((tx) => writeReminder(tx, planId));
  await showReminder(db);
  await scheduleReminderById(db, reminderId).catch(logFailure("Scheduling a plan's reminder"));
  return reminderId;
}

/**
 * For a plan that is opened: it gets back a reminder that was deleted, and never asks for permission.
 * One that was switched off stays off. Null when the plan isn't active.
 */
export async function ensureTrainingPlanReminder(
  db: Database,
  { id }: Pick<TrainingPlanRow, "id">,
): Promise<string | null> {
  let isNew = false;
  // In one transaction with the reading, since the plan may be ended just now.
  const reminderId = await db.transaction(async (tx) => {
    const plan = await getPlan(tx, id);
    if (plan?.status !== "active") return null;
    const known = plan.reminder_id || trainingPlanReminderId(id);
    isNew = !(await getReminderById(tx, known));
    if (isNew) return writeReminder(tx, id);
    if (plan.reminder_id !== known) await setPlanReminderId(tx, id, known);
    return known;
  });
  if (!reminderId || !isNew) return reminderId;
  await showReminder(db);
  if (await hasNotificationPermission()) {
    await scheduleReminderById(db, reminderId).catch(logFailure("Scheduling a plan's reminder"));
  }
  return reminderId;
}

/** For a plan that ends. A reminder of the user's own with that id stays. */
export async function stopTrainingPlanReminder(
  db: Database,
  plan: Pick<TrainingPlanRow, "id" | "reminder_id">,
): Promise<void> {
  const reminderId = plan.reminder_id || trainingPlanReminderId(plan.id);
  await db.transaction(async (tx) => {
    await softDeleteTrainingPlanReminder(tx, reminderId);
    if (plan.reminder_id) await setPlanReminderId(tx, plan.id, null);
  });
  await useReminderStore.getState().hydrate(db);
  // Last of all: it may be being scheduled while the plan ends.
  await cancelReminder(reminderId).catch(logFailure("Cancelling a plan's reminder"));
}

async function writeReminder(tx: Database, planId: string): Promise<string> {
  const reminderId = trainingPlanReminderId(planId);
  await upsertTrainingPlanReminder(tx, planId, i18n.t("trainings.reminder.body"));
  await setPlanReminderId(tx, planId, reminderId);
  return reminderId;
}

/** In the list of reminders, and with its button. */
async function showReminder(db: Database): Promise<void> {
  await registerTrainingPlanCategory().catch(logFailure("Registering the plans' button"));
  await useReminderStore.getState().hydrate(db);
}
