import type { TFunction } from "i18next";
import { type Reminder, reminderForm } from "@/records/reminder";
import { fmtShortDate } from "@/values/dates";
import { twoDigits } from "@/values/numbers";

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
        n: intervalHours ?? "",
        start,
        end: formatReminderTime(endHour ?? hour, minute),
      });
    case "oneOff":
      return `${start} · ${fmtShortDate(form.date, locale)}`;
    case "weekly":
      return `${start} · ${form.weekdays.map((day) => weekdayName(day, locale, "short")).join(", ")}`;
    case "tag":
    case "daily":
      return `${start} · ${t("notifications.everyDay")}`;
  }
}

/** On the 24-hour clock, such as "08:05". */
export function formatReminderTime(hour: number, minute: number): string {
  return `${twoDigits(hour)}:${twoDigits(minute)}`;
}

type NameLength = "narrow" | "short" | "long";

const namesByFormat = new Map<string, string[]>();

/** Weekdays run from 1 for Monday to 7 for Sunday. Asking the phone for a name takes long. */
export function weekdayName(weekday: number, locale: string, length: NameLength): string {
  const format = `${locale} ${length}`;
  const names = namesByFormat.get(format) ?? weekdayNames(locale, length);
  namesByFormat.set(format, names);
  return names[weekday - 1] ?? "";
}

function weekdayNames(locale: string, length: NameLength): string[] {
  const formatter = new Intl.DateTimeFormat(locale, { weekday: length });
  // The first of January 2024 was a Monday.
  return [1, 2, 3, 4, 5, 6, 7].map((day) => formatter.format(new Date(2024, 0, day, 12)));
}
