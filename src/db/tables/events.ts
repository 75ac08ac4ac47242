import { insertEventRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow, updateRows } from "@/db/rows/updateRow";
import type { Database, RunResult, SqlValue } from "@/platform/database/database.types";
import { type EventRecord, mapEventRow } from "@/records/eventRecord";
import { isLongTier } from "@/records/fuelTiers";
import type { EventTableRow } from "@/records/rows.types";
import {
  parseSessionMetrics,
  type SessionMetrics,
  serializeSessionMetrics,
} from "@/records/sessionMetrics";
import {
  HAS_LOGGED_ACTIVITY,
  IS_MARKED_DONE,
  syncSessionDoneEntry,
} from "../calendar/sessionDoneEntry";

export function listUpcomingEvents(
  db: Database,
  from: string,
  kind: EventRecord["kind"] = "event",
): Promise<EventRecord[]> {
  return listEvents(db, "date >= ? AND kind = ?", [from, kind]);
}

export function listUpcomingSessions(db: Database, from: string): Promise<EventRecord[]> {
  return listUpcomingEvents(db, from, "session");
}

export function listSessionsOnDate(db: Database, date: string): Promise<EventRecord[]> {
  return listEvents(db, "date = ? AND kind = 'session'", [date]);
}

export async function listSessionsByIntervalsIds(
  db: Database,
  intervalsIds: readonly string[],
): Promise<EventRecord[]> {
  if (intervalsIds.length === 0) return [];
  return listEvents(db, `${HAS_INTERVALS_ID} AND kind = 'session'`, [JSON.stringify(intervalsIds)]);
}

const HAS_INTERVALS_ID = "intervals_id IN (SELECT value FROM json_each(?))";

/** Events and sessions. */
export function listAllEvents(db: Database): Promise<EventRecord[]> {
  return listEvents(db, "true");
}

async function listEvents(
  db: Database,
  where: string,
  values: readonly SqlValue[] = [],
): Promise<EventRecord[]> {
  const rows = await db.all<EventTableRow>(
    `SELECT * FROM events WHERE ${where} AND deleted_at IS NULL ORDER BY date, rowid`,
    values,
  );
  return rows.map(mapEventRow);
}

export async function getEventById(db: Database, id: string): Promise<EventRecord | null> {
  const [event] = await listEventsOrTombstones(db, [id]);
  return event && !event.deleted_at ? event : null;
}

/** Races of the training platform are deleted once their day is over; training plans still name them. */
export async function listEventsOrTombstones(
  db: Database,
  ids: readonly string[],
): Promise<EventRecord[]> {
  const rows = await db.all<EventTableRow>(
    "SELECT * FROM events WHERE id IN (SELECT value FROM json_each(?))",
    [JSON.stringify(ids)],
  );
  return rows.map(mapEventRow);
}

export function getDeletedEvents(db: Database): Promise<EventTableRow[]> {
  return db.all("SELECT * FROM events WHERE deleted_at IS NOT NULL");
}

type ManualEvent = Pick<EventRecord, "id" | "name" | "date"> & Partial<EventRecord>;

/** Replaces the stored event or session as a whole, and brings back a deleted one. */
export function upsertManualEvent(db: Database, event: ManualEvent): Promise<RunResult> {
  return db.transaction(async (tx) => {
    const row = { ...event, source: "manual" } as const;
    const result = await insertEventRow(tx, row, { onConflict: "replace" });
    await syncSessionDoneEntry(tx, event.id);
    return result;
  });
}

export function deleteEvent(db: Database, id: string): Promise<RunResult> {
  return db.transaction(async (tx) => {
    const result = await softDelete(tx, "events", "id = ?", [id]);
    await syncSessionDoneEntry(tx, id);
    return result;
  });
}

type FuelSettings = Pick<EventRecord, "fuel_tier" | "expected_min" | "fuel_plan">;

/** A setting that is left out stays as it is. */
export async function setEventFuel(
  db: Database,
  id: string,
  settings: Partial<FuelSettings>,
): Promise<RunResult> {
  const { fuel_tier, expected_min, fuel_plan } = settings;
  if (Object.values(settings).every((value) => value === undefined)) return { changes: 0 };
  return updateRow(db, "events", id, {
    fuel_tier,
    long_event: fuel_tier === undefined ? undefined : Number(isLongTier(fuel_tier)),
    expected_min,
    fuel_plan: fuel_plan === undefined ? undefined : Number(fuel_plan),
  });
}

/** So that a pre-event mode which the user ended does not start again. */
export function unqueueEventsOnDate(db: Database, date: string): Promise<RunResult> {
  const isQueued = "date = ? AND kind = 'event' AND fuel_plan = 1 AND deleted_at IS NULL";
  return updateRows(db, "events", { fuel_plan: 0 }, isQueued, [date]);
}

/** The user's own figures for a session; null gives way to the estimate in its description. */
export function setSessionEstOverride(
  db: Database,
  id: string,
  kcal: number | null,
  carbPct: number | null,
): Promise<RunResult> {
  return changeSessionMetrics(db, id, {
    estKcalOverride: kcal ?? undefined,
    estCarbPctOverride: carbPct ?? undefined,
  });
}

export function setSessionManualDone(
  db: Database,
  id: string,
  isDone: boolean,
): Promise<RunResult> {
  return changeSessionMetrics(db, id, { manualDone: isDone || undefined });
}

/** The session is done by an activity of the training platform, which counts in place of a mark. */
export function pairSession(
  db: Database,
  intervalsId: string,
  pairedActivityId: string,
): Promise<void> {
  return db.transaction(async (tx) => {
    for (const { id, event_json } of await listSessionsByIntervalsIds(tx, [intervalsId])) {
      const isPaired = parseSessionMetrics(event_json)?.pairedActivityId;
      if (!isPaired) await changeSessionMetrics(tx, id, { pairedActivityId });
    }
  });
}

/** Of the sessions with these ids, those that an activity in the log has done, and no mark of the user's. */
export function listUnmarkedPairings(
  db: Database,
  ids: readonly string[],
): Promise<{ intervalsId: string; activityId: string }[]> {
  return db.all(
    `SELECT intervals_id AS intervalsId, event_json ->> 'pairedActivityId' AS activityId FROM events
     WHERE id IN (SELECT value FROM json_each(?)) AND NOT ${IS_MARKED_DONE} AND ${HAS_LOGGED_ACTIVITY}`,
    [JSON.stringify(ids)],
  );
}

/** The activity is gone: a session that it did counts by the user's mark again. */
export function unpairActivity(db: Database, activityId: string): Promise<void> {
  return db.transaction(async (tx) => {
    const pairing = `"pairedActivityId":${JSON.stringify(activityId)}`;
    const isPaired = "kind = 'session' AND instr(event_json, ?) > 0";
    for (const { id } of await listEvents(tx, isPaired, [pairing])) {
      await changeSessionMetrics(tx, id, { pairedActivityId: undefined });
    }
  });
}

function changeSessionMetrics(db: Database, id: string, change: SessionMetrics) {
  return db.transaction(async (tx) => {
    const session = await tx.first<Pick<EventTableRow, "event_json">>(
      "SELECT event_json FROM events WHERE id = ?",
      [id],
    );
    const metrics = { ...parseSessionMetrics(session?.event_json), ...change };
    const result = await updateRow(tx, "events", id, {
      event_json: serializeSessionMetrics(metrics),
    });
    await syncSessionDoneEntry(tx, id);
    return result;
  });
}

/** Takes sessions out of the calendar, but none that the user marked done. */
export async function softDeleteIntervalsSessionsByIds(
  db: Database,
  intervalsIds: readonly string[],
): Promise<RunResult> {
  if (intervalsIds.length === 0) return { changes: 0 };
  return softDelete(
    db,
    "events",
    `${HAS_INTERVALS_ID} AND source = 'intervals' AND kind = 'session' AND deleted_at IS NULL
     AND NOT ${IS_MARKED_DONE}`,
    [JSON.stringify(intervalsIds)],
  );
}
