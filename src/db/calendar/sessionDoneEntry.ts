import type { Database } from "@/platform/database/database.types";
import { intervalsEntryId } from "@/records/intervalsEntryId";
import { effectiveSessionEstimate } from "@/records/plannedSessions";
import type { EntryRow, EventTableRow } from "@/records/rows.types";
import { estimatedCarbsG } from "@/records/sessionEnergy";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import { fmt1 } from "@/values/numbers";
import { upsertSessionDoneEntry } from "../tables/activityEntries";
import { deleteEntryIfLive } from "../tables/entries";

/**
 * A session that the user marks done counts in the day's energy through an activity entry of its
 * own. Once it is paired with an activity of the training platform, that one counts instead.
 */
const ID_PREFIX = "session-done:";

export function sessionDoneEntryId(sessionId: string): string {
  return ID_PREFIX + sessionId;
}

export function sessionIdFromDoneEntryId(entryId: string): string | null {
  return entryId.startsWith(ID_PREFIX) ? entryId.slice(ID_PREFIX.length) : null;
}

/** SQL that finds the user's mark in a session, paired or not. It is never null. */
export const IS_MARKED_DONE = `(ifnull(event_json, '') LIKE '%"manualDone":true%')`;

/** SQL that finds the sessions whose activity is in the log. */
export const HAS_LOGGED_ACTIVITY = `EXISTS (SELECT 1 FROM entries AS activity
  WHERE activity.deleted_at IS NULL AND activity.id = '${intervalsEntryId("")}' ||
    iif(json_valid(event_json), event_json ->> 'pairedActivityId', NULL))`;

/** Writes or deletes the entry as the session asks for, whatever became of the session. */
export function syncSessionDoneEntry(db: Database, sessionId: string): Promise<void> {
  return db.transaction(async (tx) => {
    const session = await tx.first<EventTableRow>("SELECT * FROM events WHERE id = ?", [sessionId]);
    await writeEntry(tx, sessionId, session && doneEntryOf(session));
  });
}

/**
 * The same for every session of the training platform that ever had an entry. Without one its mark is
 * from before the user cleared the log.
 */
export function syncIntervalsDoneEntries(db: Database): Promise<void> {
  return syncEntries(
    db,
    `events.source = 'intervals' AND kind = 'session'
     AND entries.id IS NOT NULL AND (${IS_MARKED_DONE} OR entries.deleted_at IS NULL)`,
  );
}

/**
 * For sessions, all or those with these ids, that never had an entry; one that was deleted stays
 * deleted.
 */
export function backfillSessionDoneEntries(
  db: Database,
  sessionIds?: readonly string[],
): Promise<void> {
  return syncEntries(
    db,
    `kind = 'session' AND events.deleted_at IS NULL AND ${IS_MARKED_DONE} AND entries.id IS NULL
     ${sessionIds ? "AND events.id IN (SELECT value FROM json_each(?))" : ""}`,
    sessionIds && [JSON.stringify(sessionIds)],
  );
}

/**
 * For what two phones have written without knowing of each other: a mark, and the activity that counts. An
 * activity that isn't in the log leaves the training to the mark.
 */
export function deletePairedDoneEntries(db: Database): Promise<void> {
  return syncEntries(
    db,
    `kind = 'session' AND entries.id IS NOT NULL AND entries.deleted_at IS NULL
     AND ${HAS_LOGGED_ACTIVITY}`,
  );
}

type DoneEntry = Pick<EntryRow, "food_name" | "date" | "kcal" | "carbs_g" | "user_id">;

interface SessionWithEntry extends EventTableRow {
  has_entry: number;
  entry_name: string;
  entry_date: string;
  entry_kcal: number;
  entry_carbs_g: number;
}

/** Years of sessions are nearly always in step, so one statement reads them all. */
function syncEntries(db: Database, where: string, values?: readonly string[]): Promise<void> {
  return db.transaction(async (tx) => {
    const sessions = await tx.all<SessionWithEntry>(
      `SELECT events.*, entries.id IS NOT NULL AND entries.deleted_at IS NULL AS has_entry,
         entries.food_name AS entry_name, entries.date AS entry_date, entries.kcal AS entry_kcal,
         entries.carbs_g AS entry_carbs_g
       FROM events LEFT JOIN entries ON entries.id = '${ID_PREFIX}' || events.id
       WHERE ${where}`,
      values,
    );
    for (const session of sessions) {
      const entry = doneEntryOf(session);
      if (!isInStep(session, entry)) await writeEntry(tx, session.id, entry);
    }
  });
}

function isInStep(session: SessionWithEntry, entry: DoneEntry | null): boolean {
  if (!entry || !session.has_entry) return !entry && !session.has_entry;
  return (
    session.entry_name === entry.food_name &&
    session.entry_date === entry.date &&
    session.entry_kcal === fmt1(entry.kcal) &&
    session.entry_carbs_g === fmt1(entry.carbs_g)
  );
}

function doneEntryOf(session: EventTableRow): DoneEntry | null {
  const metrics = parseSessionMetrics(session.event_json);
  const isCounted = metrics?.manualDone && !metrics.pairedActivityId;
  if (session.kind !== "session" || session.deleted_at || !isCounted) return null;

  const estimate = effectiveSessionEstimate(metrics);
  const kcal = Math.max(0, estimate.kcal ?? 0);
  return {
    food_name: session.name,
    date: session.date,
    kcal,
    carbs_g: estimatedCarbsG(kcal, estimate.carbPct),
    user_id: session.user_id,
  };
}

async function writeEntry(db: Database, sessionId: string, entry: DoneEntry | null) {
  const id = sessionDoneEntryId(sessionId);
  if (!entry) {
    await deleteEntryIfLive(db, id);
    return;
  }
  await upsertSessionDoneEntry(db, { ...entry, id });
}
