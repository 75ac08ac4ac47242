import { i18n } from "@/i18n/i18n";
import { logFailure } from "@/platform/logFailure";
import { notifications } from "@/platform/notifications/notifications";
import {
  ACTION_OPEN_TRAININGS,
  REMINDER_CATEGORY,
  TRAINING_PLAN_CATEGORY,
} from "@/records/reminder";
import { ACTION_MARK_READ, ACTION_SNOOZE } from "./handleReminderAction";

let followsLanguage = false;

/** Gives reminders their buttons, from now on in the language of the app. */
export async function registerReminderCategory(): Promise<void> {
  if (!followsLanguage) {
    followsLanguage = true;
    i18n.on("languageChanged", () => {
      registerReminderCategory().catch(logFailure("registerReminderCategory"));
    });
  }
  await registerTrainingPlanCategory();
  await notifications.setCategory(REMINDER_CATEGORY, [
    { id: ACTION_SNOOZE, title: i18n.t("notifications.actionSnooze"), opensApp: false },
    { id: ACTION_MARK_READ, title: i18n.t("notifications.actionMarkRead"), opensApp: false },
  ]);
}

export async function registerTrainingPlanCategory(): Promise<void> {
  await notifications.setCategory(TRAINING_PLAN_CATEGORY, [
    {
      id: ACTION_OPEN_TRAININGS,
      title: i18n.t("notifications.actionOpenTrainings"),
      opensApp: true,
    },
  ]);
}
