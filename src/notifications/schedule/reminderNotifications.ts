import { i18n } from "@/i18n/i18n";
import type {
  NotificationContent,
  NotificationTrigger,
} from "@/platform/notifications/notifications.types";
import {
  isoToTriggerWeekday,
  oneOffDate,
  REMINDER_CATEGORY,
  REMINDER_KIND_TRAINING_PLAN,
  REMINDER_TITLE,
  type Reminder,
  type ReminderKind,
  reminderForm,
  TRAINING_PLAN_CATEGORY,
} from "@/records/reminder";

/** Of what is scheduled for a reminder. Nothing else that the app schedules is named like it. */
export type ReminderNotificationId = `reminder-${string}`;

export function isReminderNotificationId(identifier: string): identifier is ReminderNotificationId {
  return identifier.startsWith("reminder-");
}

export const notificationId = (reminderId: string) => `reminder-${reminderId}` as const;
export const fireReminderId = (reminderId: string) => `reminder-fire-${reminderId}` as const;
export const snoozeReminderId = (reminderId: string) => `reminder-snooze-${reminderId}` as const;
const weekdayId = (reminderId: string, weekday: number) =>
  `reminder-${reminderId}-${weekday}` as const;
const slotId = (reminderId: string, slot: number) => `reminder-${reminderId}-h${slot}` as const;

/** All that a reminder may have scheduled ahead, whatever form it had before. */
export function scheduleIdentifiers(reminderId: string): ReminderNotificationId[] {
  return [
    notificationId(reminderId),
    ...[1, 2, 3, 4, 5, 6, 7].map((weekday) => weekdayId(reminderId, weekday)),
    ...Array.from({ length: 24 }, (_, slot) => slotId(reminderId, slot)),
  ];
}

/** What an enabled reminder may have scheduled in its present form. */
export function reminderIdentifiers(reminder: Reminder): ReminderNotificationId[] {
  return [
    ...reminderSchedule(reminder).map(({ identifier }) => identifier),
    fireReminderId(reminder.id),
    snoozeReminderId(reminder.id),
  ];
}

/** What makes a reminder ring in its form. Empty for one that waits for a tag. */
export function reminderSchedule(
  reminder: Reminder,
): { identifier: ReminderNotificationId; trigger: NotificationTrigger }[] {
  const { id, hour, minute } = reminder;
  const form = reminderForm(reminder);
  switch (form.type) {
    case "tag":
      return [];
    case "hourly":
      return form.slots.map((slot, position) => ({
        identifier: slotId(id, position),
        trigger: { type: "daily", ...slot },
      }));
    case "oneOff":
      return [
        {
          identifier: notificationId(id),
          trigger: { type: "date", timeMs: oneOffDate(form.date, hour, minute).getTime() },
        },
      ];
    case "weekly":
      return form.weekdays.map((weekday) => ({
        identifier: weekdayId(id, weekday),
        trigger: { type: "weekly", weekday: isoToTriggerWeekday(weekday), hour, minute },
      }));
    case "daily":
      return [{ identifier: notificationId(id), trigger: { type: "daily", hour, minute } }];
  }
}

/** Its texts stay as they are when the language changes later. */
export function reminderContent(
  reminderId: string,
  body: string,
  kind?: ReminderKind | null,
): NotificationContent {
  if (kind === REMINDER_KIND_TRAINING_PLAN) {
    return {
      title: i18n.t("trainings.reminder.title"),
      body,
      category: TRAINING_PLAN_CATEGORY,
      data: { reminderId, kind },
    };
  }
  return { title: REMINDER_TITLE, body, category: REMINDER_CATEGORY, data: { reminderId } };
}
