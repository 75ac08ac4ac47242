import { type ClockTime, DAY_MS, isoWeekday, shiftDay, toLocalISO } from "@/values/dates";

export const REMINDER_TITLE = "Fenmora";
/** Stands in for an empty label. It is the same in every language. */
export const DEFAULT_REMINDER_BODY = "Don't forget to log today's meals.";

export const REMINDER_CATEGORY = "reminder";
export const TRAINING_PLAN_CATEGORY = "training-plan";
export const ACTION_OPEN_TRAININGS = "open-trainings";

export const REMINDER_KIND_CUT_NUDGE = "cut_nudge";
export const REMINDER_KIND_TRAINING_PLAN = "training_plan";
export const INTERNAL_CUT_NUDGE_ID = "internal-cut-nudge";

/** How far back missed firings of a recurring reminder are looked for. */
const MAX_BACKFILL_DAYS = 14;

/** The user's own reminders have no kind. */
export type ReminderKind = typeof REMINDER_KIND_CUT_NUDGE | typeof REMINDER_KIND_TRAINING_PLAN;

export interface Reminder {
  id: string;
  label: string;
  hour: number;
  minute: number;
  enabled: boolean;
  conditionTagId: string | null;
  /** 1 for Monday to 7 for Sunday; empty means every day. */
  weekdays: number[];
  date: string | null;
  endHour: number | null;
  intervalHours: number | null;
  kind: ReminderKind | null;
}

/** What decides when a reminder fires, besides its time and its tag. */
export type ReminderRecurrence = Partial<
  Pick<Reminder, "weekdays" | "date" | "endHour" | "intervalHours">
>;

type ReminderForm =
  | { type: "tag"; tagId: string }
  | { type: "hourly"; slots: ClockTime[] }
  | { type: "oneOff"; date: string }
  | { type: "weekly"; weekdays: number[] }
  | { type: "daily" };

/**
 * When a reminder fires. A stored row may have several forms filled in: whatever schedules, shows
 * or back-fills reminders asks here, so that all of them take it for the same one.
 */
export function reminderForm(reminder: Reminder): ReminderForm {
  const { conditionTagId, hour, minute, endHour, intervalHours, date } = reminder;
  if (conditionTagId !== null) return { type: "tag", tagId: conditionTagId };
  if (endHour !== null && intervalHours !== null) {
    return { type: "hourly", slots: hourlySlots(hour, minute, endHour, intervalHours) };
  }
  if (date !== null) return { type: "oneOff", date };
  const weekdays = normalizeWeekdays(reminder.weekdays);
  return weekdays.length > 0 ? { type: "weekly", weekdays } : { type: "daily" };
}

/** Keeps what one form needs: the tag, else the hourly window, else the date, else the weekdays. */
export function keepOneForm(
  conditionTagId: string | null,
  { weekdays = [], date = null, endHour = null, intervalHours = null }: ReminderRecurrence,
): Required<ReminderRecurrence> {
  const none = { weekdays: [], date: null, endHour: null, intervalHours: null };
  if (conditionTagId !== null) return none;
  if (endHour !== null) return { ...none, endHour, intervalHours };
  if (date !== null) return { ...none, date };
  return { ...none, weekdays: normalizeWeekdays(weekdays) };
}

/** The times, in milliseconds, at which the reminder would have fired after `from` and up to `to`. */
export function reminderOccurrencesBetween(reminder: Reminder, from: number, to: number): number[] {
  const { hour, minute } = reminder;
  const form = reminderForm(reminder);
  switch (form.type) {
    case "tag":
      return [];
    case "oneOff":
      return [oneOffDate(form.date, hour, minute).getTime()].filter(
        (time) => from < time && time <= to,
      );
    case "hourly":
      return recurringTimes(form.slots, [], from, to);
    case "weekly":
      return recurringTimes([{ hour, minute }], form.weekdays, from, to);
    case "daily":
      return recurringTimes([{ hour, minute }], [], from, to);
  }
}

function recurringTimes(
  slots: ClockTime[],
  weekdays: number[],
  from: number,
  to: number,
): number[] {
  const start = Math.max(from, to - MAX_BACKFILL_DAYS * DAY_MS);
  const lastDay = toLocalISO(new Date(to));
  const times: number[] = [];
  for (let day = toLocalISO(new Date(start)); day <= lastDay; day = shiftDay(day, 1)) {
    if (weekdays.length > 0 && !weekdays.includes(isoWeekday(day))) continue;
    for (const { hour, minute } of slots) times.push(oneOffDate(day, hour, minute).getTime());
  }
  return times.filter((time) => start < time && time <= to);
}

/**
 * The firing times of an hourly window. The first one counts even when it lies after the end, and
 * the last one may pass the end by the minutes of the start.
 */
export function hourlySlots(
  hour: number,
  minute: number,
  endHour: number,
  intervalHours: number,
): ClockTime[] {
  const step = Math.max(1, Math.trunc(intervalHours) || 1);
  const lastHour = Math.min(endHour, 23);
  const slots = [{ hour, minute }];
  for (let next = hour + step; next <= lastHour && slots.length < 24; next += step) {
    slots.push({ hour: next, minute });
  }
  return slots;
}

/** The local time of a calendar date at an hour and minute. */
export function oneOffDate(date: string, hour: number, minute: number): Date {
  const [year = Number.NaN, month = Number.NaN, day = Number.NaN] = date.split("-").map(Number);
  return new Date(year, month - 1, day, hour, minute);
}

export function isOneOffPast(
  date: string,
  hour: number,
  minute: number,
  now: number = Date.now(),
): boolean {
  return oneOffDate(date, hour, minute).getTime() <= now;
}

/** Whether the reminder was to ring once, and that time is over. */
export function isExpiredOneOff(reminder: Reminder): boolean {
  const form = reminderForm(reminder);
  return form.type === "oneOff" && isOneOffPast(form.date, reminder.hour, reminder.minute);
}

/** Each weekday once, ascending. All seven become the empty list, which means every day. */
export function normalizeWeekdays(weekdays: number[]): number[] {
  const days = [1, 2, 3, 4, 5, 6, 7].filter((day) => weekdays.includes(day));
  return days.length === 7 ? [] : days;
}

/** The text that is stored, such as "1,3,5"; null means every day. */
export function serializeWeekdays(weekdays: number[]): string | null {
  return normalizeWeekdays(weekdays).join(",") || null;
}

export function parseWeekdays(text: string | null): number[] {
  return normalizeWeekdays((text ?? "").split(",").map(Number));
}

/** Weekly notifications count their days from 1 for Sunday to 7 for Saturday. */
export function isoToTriggerWeekday(weekday: number): number {
  return (weekday % 7) + 1;
}

export function isCutNudgeReminder(reminder: Reminder): boolean {
  return reminder.kind === REMINDER_KIND_CUT_NUDGE;
}
