import { daysInMonth, isoWeekday, shiftDay } from "@/values/dates";

const WEEKDAYS = 7;
/** No month reaches into more. With fewer, what stands around a calendar would move. */
const WEEKS = 6;

/** The dates of a month by weeks from Monday on, with null around them. */
export function monthWeeks(monthStart: string): (string | null)[][] {
  const firstPlace = isoWeekday(monthStart) - 1;
  const length = daysInMonth(monthStart);
  const dateAt = (place: number) => {
    const day = place - firstPlace;
    return day >= 0 && day < length ? shiftDay(monthStart, day) : null;
  };
  return Array.from({ length: WEEKS }, (_, week) =>
    Array.from({ length: WEEKDAYS }, (_, weekday) => dateAt(week * WEEKDAYS + weekday)),
  );
}
