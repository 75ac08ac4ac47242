import { roundWhole, twoDigits } from "./numbers";

/**
 * A calendar date is the text "YYYY-MM-DD" and names a day of the device's own calendar. It is
 * read at noon and stepped by the calendar, so that a change of the clocks never moves a day.
 */

export const DAY_MS = 86_400_000;

/** A time of day on the 24-hour clock. */
export interface ClockTime {
  hour: number;
  minute: number;
}

export function todayISO(): string {
  return toLocalISO(new Date());
}

export function toLocalISO(time: Date): string {
  const year = String(time.getFullYear()).padStart(4, "0");
  return `${year}-${twoDigits(time.getMonth() + 1)}-${twoDigits(time.getDate())}`;
}

/** The day of a stored time; null for whatever is no time. */
export function localDateOf(timestamp: string | null | undefined): string | null {
  const time = new Date(timestamp ?? "");
  return Number.isNaN(time.getTime()) ? null : toLocalISO(time);
}

export function atLocalNoon(date: string): Date {
  return new Date(`${date}T12:00:00`);
}

/** For texts from outside: "2025-02-30" reads as a day of the next month, or as none at all. */
export function isCalendarDate(text: string): boolean {
  return /^\d{4}-\d\d-\d\d$/.test(text) && toLocalISO(atLocalNoon(text)) === text;
}

export function shiftDay(date: string, days: number): string {
  const time = atLocalNoon(date);
  time.setDate(time.getDate() + days);
  return toLocalISO(time);
}

/** Days from one date to another, negative when the second is the earlier one. */
export function daysBetweenISO(from: string, to: string): number {
  // Noon to noon is an hour more or less than whole days when the clocks change in between.
  return roundWhole((atLocalNoon(to).getTime() - atLocalNoon(from).getTime()) / DAY_MS);
}

/** For sorting: the earliest first, and what has the same day in its old order. */
export function byDate(one: { date: string }, other: { date: string }): number {
  if (one.date === other.date) return 0;
  return one.date < other.date ? -1 : 1;
}

/** 1 for Monday to 7 for Sunday. */
export function isoWeekday(date: string): number {
  return atLocalNoon(date).getDay() || 7;
}

/** The Monday of the date's week. */
export function getWeekStart(date: string): string {
  return shiftDay(date, 1 - isoWeekday(date));
}

export function getMonthStart(date: string): string {
  return `${date.slice(0, 7)}-01`;
}

/** The first day of the month that lies so many months after the date's own. */
export function shiftMonth(date: string, months: number): string {
  const time = atLocalNoon(getMonthStart(date));
  time.setMonth(time.getMonth() + months);
  return toLocalISO(time);
}

export function daysInMonth(date: string): number {
  return atLocalNoon(shiftDay(shiftMonth(date, 1), -1)).getDate();
}

export function formatDayLabel(
  date: string,
  today: string,
  todayLabel: string,
  locale: string,
): string {
  return date === today ? todayLabel : fmtWeekdayDate(date, locale);
}

/** "Thu, Mar 5". */
export const fmtWeekdayDate = dateFormat({ weekday: "short", day: "numeric", month: "short" });

export const fmtShortDate = dateFormat({ day: "numeric", month: "short" });

/** "March 5". */
export const fmtLongDate = dateFormat({ day: "numeric", month: "long" });

/** "Mar 5, 2026". */
export const fmtFullDate = dateFormat({ day: "numeric", month: "short", year: "numeric" });

/**
 * One way to write dates:
 *
 *     const fmtMonth = dateFormat({ month: "long" });
 *     const title = fmtMonth(date, locale);
 */
export function dateFormat(options: Intl.DateTimeFormatOptions) {
  // To make a format takes the phone longer than to write a whole screen of dates with it.
  const formats = new Map<string, Intl.DateTimeFormat>();
  return (date: string, locale: string): string => {
    let format = formats.get(locale);
    if (!format) {
      // It would keep to the time zone in which the phone was when it was made.
      format = new Intl.DateTimeFormat(locale, { ...options, timeZone: "UTC" });
      formats.set(locale, format);
    }
    // A damaged record must not take its screen down.
    return isCalendarDate(date) ? format.format(new Date(`${date}T12:00:00Z`)) : date;
  };
}

export function fmtShortDateTime(timestamp: string, locale: string): string {
  return new Date(timestamp).toLocaleString(locale, {
    day: "numeric",
    month: "short",
    hour: "2-digit",
    minute: "2-digit",
  });
}

/** "Mar 5, 2026, 09:07 AM". */
export function fmtFullDateTime(timestamp: string, locale: string): string {
  return new Date(timestamp).toLocaleString(locale, {
    day: "numeric",
    month: "short",
    year: "numeric",
    hour: "2-digit",
    minute: "2-digit",
  });
}

/** "from Mar 5", but "od 5 marca": a Polish sentence writes the month out. */
export const fmtDateInSentence = inSentence(fmtShortDate, fmtLongDate);

/** "since Mar 5, 2026", "od 5 marca 2026". */
export const fmtFullDateInSentence = inSentence(
  fmtFullDate,
  dateFormat({ day: "numeric", month: "long", year: "numeric" }),
);

/** "on Mar 5, 09:07 AM", "5 marca o 09:07". */
export const fmtDateTimeInSentence = inSentence(fmtShortDateTime, (timestamp, locale) => {
  const time = new Date(timestamp);
  const clock = time.toLocaleString(locale, { hour: "2-digit", minute: "2-digit" });
  return `${fmtLongDate(toLocalISO(time), locale)} o ${clock}`;
});

type Format = (when: string, locale: string) => string;

function inSentence(english: Format, polish: Format): Format {
  return (when, locale) => (locale === toLocale("pl") ? polish : english)(when, locale);
}

/** The tag by which dates and numbers are formatted in an interface language. */
export function toLocale(language: string | null | undefined): string {
  return language === "pl" ? "pl-PL" : "en-US";
}

/**
 * Whether a time is less than so long ago. One in the future is not: it was noted under a wrong clock, and
 * would be recent until the clock gets there.
 */
export function isRecent(timeMs: number | null, spanMs: number): boolean {
  const ageMs = Date.now() - (timeMs ?? Number.NaN);
  return ageMs >= 0 && ageMs < spanMs;
}

/**
 * The current time as UTC text with milliseconds; such texts sort by time. While the clock is behind the
 * last sync, it is the time right after that: a change dated earlier would pass for sent, and for older than
 * what it changes.
 */
export function nowIso(): string {
  const now = new Date().toISOString();
  // A clock that was ahead then and has been set right since is behind `deviceTime`, but not `serverTime`.
  const isBehind = now <= afterSync.deviceTime && now <= afterSync.serverTime;
  return isBehind ? afterSync.deviceTime : now;
}

let afterSync = { deviceTime: "", serverTime: "" };

/** Tells `nowIso` what the two clocks showed right after the last sync. */
export function setTimesAfterSync(times: typeof afterSync): void {
  afterSync = times;
}
