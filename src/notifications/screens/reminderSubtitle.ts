import type { TFunction } from "i18next";
import { atLocalNoon, fmtShortDate } from "@/values/dates";
import { type Reminder, reminderForm } from "../reminder";

/** When a reminder rings, in words. One that waits for a tag has no such time. */
export function reminderSubtitle(
  reminder: Reminder,
  { locale, t }: { locale: string; t: TFunction },
): string {
  const { hour, minute, endHour, intervalHours } = reminder;
  const start = formatReminderTime(hour, minute);
  const form = reminderForm(reminder);
  switch (form.type) {
    case "hourly":
      return t("notifications.hourlyWindow", {
        n: intervalHours,
        start,
        end: formatReminderTime(endHour ?? hour, minute),
      });
    case "oneOff":
      return `${start} · ${fmtShortDate(form.date, locale)}`;
    case "weekly":
      return `${start} · ${form.weekdays.map((day) => weekdayName(day, locale, "short")).join(", ")}`;
    default:
      return `${start} · ${t("notifications.everyDay")}`;
  }
}

/** On the 24-hour clock, such as "08:05". */
export function formatReminderTime(hour: number, minute: number): string {
  return `${String(hour).padStart(2, "0")}:${String(minute).padStart(2, "0")}`;
}

/** Weekdays run from 1 for Monday to 7 for Sunday. */
export function weekdayName(
  weekday: number,
  locale: string,
  length: "narrow" | "short" | "long",
): string {
  // The first of January 2024 was a Monday.
  return atLocalNoon(`2024-01-0${weekday}`).toLocaleDateString(locale, { weekday: length });
}
