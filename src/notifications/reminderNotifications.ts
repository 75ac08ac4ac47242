import { i18n } from "@/i18n/i18n";
import type { NotificationContent, NotificationTrigger } from "@/platform/notifications.types";
import {
  isOneOffPast,
  isoToTriggerWeekday,
  oneOffDate,
  REMINDER_CATEGORY,
  REMINDER_KIND_TRAINING_PLAN,
  REMINDER_TITLE,
  type Reminder,
  type ReminderKind,
  reminderForm,
  TRAINING_PLAN_CATEGORY,
} from "./reminder";

/** Every identifier of a scheduled reminder begins with it. */
export const IDENTIFIER_PREFIX = "reminder-";

export const notificationId = (reminderId: string) => `reminder-${reminderId}`;
export const fireReminderId = (reminderId: string) => `reminder-fire-${reminderId}`;
export const snoozeReminderId = (reminderId: string) => `reminder-snooze-${reminderId}`;
const weekdayId = (reminderId: string, weekday: number) => `reminder-${reminderId}-${weekday}`;
const slotId = (reminderId: string, slot: number) => `reminder-${reminderId}-h${slot}`;

/** All that a reminder may have scheduled ahead, whatever form it had before. */
export function scheduleIdentifiers(reminderId: string): string[] {
  return [
    notificationId(reminderId),
    ...[1, 2, 3, 4, 5, 6, 7].map((weekday) => weekdayId(reminderId, weekday)),
    ...Array.from({ length: 24 }, (_, slot) => slotId(reminderId, slot)),
  ];
}

/** What an enabled reminder may have scheduled in its present form. */
export function reminderIdentifiers(reminder: Reminder): string[] {
  return [
    ...reminderSchedule(reminder).map(({ identifier }) => identifier),
    fireReminderId(reminder.id),
    snoozeReminderId(reminder.id),
  ];
}

/** What makes a reminder ring in its form. Empty for one that waits for a tag. */
export function reminderSchedule(
  reminder: Reminder,
): { identifier: string; trigger: NotificationTrigger }[] {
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

export function isPastOneOff(reminder: Reminder): boolean {
  const form = reminderForm(reminder);
  return form.type === "oneOff" && isOneOffPast(form.date, reminder.hour, reminder.minute);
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
