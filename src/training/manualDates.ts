import { MANUAL_EVENT_MAX_LOOKAHEAD_DAYS } from "@/records/eventRecord";
import { atLocalNoon, isCalendarDate, shiftDay } from "@/values/dates";

interface DateWindow {
  /** For a `DateField`. */
  limits: { minimumDate?: Date; maximumDate: Date };
  includes: (date: string) => boolean;
}

/** The days that events and sessions can be moved to by hand: from `first` on, if there is one. */
export function manualDates(today: string, first: string | null = today): DateWindow {
  const last = shiftDay(today, MANUAL_EVENT_MAX_LOOKAHEAD_DAYS);
  return {
    limits: {
      minimumDate: first === null ? undefined : atLocalNoon(first),
      maximumDate: atLocalNoon(last),
    },
    includes: (date) => isCalendarDate(date) && (first === null || date >= first) && date <= last,
  };
}
