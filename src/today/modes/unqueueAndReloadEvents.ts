import { unqueueEventsOnDate } from "@/db/tables/events";
import type { Database } from "@/platform/database/database.types";

/** Comes before pre-event mode ends, or the events of its date would start it again. */
export async function unqueueAndReloadEvents(
  db: Database,
  preEventDate: string | null,
  reload: () => Promise<void>,
): Promise<void> {
  if (preEventDate) await unqueueEventsOnDate(db, preEventDate);
  await reload();
}
