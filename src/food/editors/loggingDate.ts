import { isArchivedDate } from "@/diet/day/isArchivedDate";
import { isCalendarDate } from "@/values/dates";

/**
 * The day on which a form logs. Today when the date is missing, no calendar date, or so long ago
 * that the archive would take the new entry away.
 */
export function loggingDate(date: string | undefined, today: string): string {
  return date && isCalendarDate(date) && !isArchivedDate(date, today) ? date : today;
}
