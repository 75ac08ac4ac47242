import { deleteEntry } from "@/db/entries";
import { setSessionManualDone } from "@/db/events";
import { sessionIdFromDoneEntryId } from "@/db/sessionDoneEntry";
import type { Database } from "@/platform/database/database.types";

/** Takes an activity out of the log. A session that it stood for is no longer done. */
export async function deleteActivity(db: Database, id: string): Promise<void> {
  const sessionId = sessionIdFromDoneEntryId(id);
  if (sessionId) await setSessionManualDone(db, sessionId, false);
  else await deleteEntry(db, id);
}
