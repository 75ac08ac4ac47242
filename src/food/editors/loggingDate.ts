import { archiveCutoff } from "@/db/tables/entriesArchive";
import { isCalendarDate } from "@/values/dates";

/**
 * The day on which a form logs. Today when the date is missing, no calendar date, or so long ago
 * that the archive would take the new entry away.
 */
export function loggingDate(date: string | undefined, today: string): string {
  return date && isCalendarDate(date) && date >= archiveCutoff(today) ? date : today;
}
