import type { EventRecord } from "@/records/eventRecord";
import { byDate } from "@/values/dates";

/** The other events on the way to a plan's event, which is the A event; by date. */
export function listBEvents(
  events: readonly EventRecord[],
  startDate: string,
  eventDate: string | null,
  eventId: string | null,
): EventRecord[] {
  if (!eventDate) return [];
  return events
    .filter(({ id, date }) => id !== eventId && date > startDate && date < eventDate)
    .sort(byDate);
}
