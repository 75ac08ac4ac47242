import { sessionIdFromDoneEntryId } from "@/db/calendar/sessionDoneEntry";
import { deleteEntry } from "@/db/tables/entries";
import { setSessionManualDone } from "@/db/tables/events";
import type { Database } from "@/platform/database/database.types";

/** Takes an activity out of the log. A session that it stood for is no longer done. */
export async function deleteActivity(db: Database, id: string): Promise<void> {
  const sessionId = sessionIdFromDoneEntryId(id);
  if (sessionId) await setSessionManualDone(db, sessionId, false);
  else await deleteEntry(db, id);
}
