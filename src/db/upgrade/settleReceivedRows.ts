import type { Database } from "@/platform/database/database.types";
import { backfillSessionDoneEntries } from "../calendar/sessionDoneEntry";
import { repairRows } from "./repairRows";

/**
 * Finishes the rows of a backup or of another phone, which may run an older version, once all of
 * them are written. Takes the events and sessions among them.
 */
export async function settleReceivedRows(
  db: Database,
  events: readonly { id: string }[],
): Promise<void> {
  await repairRows(db);
  await backfillSessionDoneEntries(
    db,
    events.map(({ id }) => id),
  );
}
