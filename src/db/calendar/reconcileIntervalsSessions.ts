import { updateRows } from "@/db/rows/updateRow";
import type { Database } from "@/platform/database/database.types";
import { toSessionMetrics } from "@/records/calendarMetrics";
import type { IntervalsPlannedSession } from "@/records/intervals.types";
import type { EventTableRow } from "@/records/rows.types";
import {
  parseSessionMetrics,
  type SessionMetrics,
  serializeSessionMetrics,
} from "@/records/sessionMetrics";
import { shiftDay } from "@/values/dates";
import { type ReconcileCounts, reconcileCalendar } from "./reconcileCalendar";
import { IS_MARKED_DONE, syncIntervalsDoneEntries } from "./sessionDoneEntry";

/** Takes over the planned workouts of the training platform, all that it has from a day on. */
export function reconcileIntervalsSessions(
  db: Database,
  sessions: readonly IntervalsPlannedSession[],
  from: string,
): Promise<ReconcileCounts> {
  return db.transaction(async (tx) => {
    const counts = await reconcileCalendar(tx, {
      kind: "session",
      items: sessions,
      from,
      toColumns,
    });
    await syncIntervalsDoneEntries(tx);
    return counts;
  });
}

function toColumns(session: IntervalsPlannedSession, stored: EventTableRow | undefined) {
  const { name, date, sport } = session;
  const metrics = { ...toSessionMetrics(session), ...usersOwnMetrics(stored) };
  const event_json = serializeSessionMetrics(metrics);
  // Also after `keepDoneSessions`, when the calendar has its workout after all.
  return { synced: { name, date, sport, event_json, source: "intervals" } as const };
}

/** A session that was deleted and comes back is no longer done, but keeps the user's figures. */
function usersOwnMetrics(stored: EventTableRow | undefined): SessionMetrics {
  const metrics = parseSessionMetrics(stored?.event_json);
  return {
    estKcalOverride: metrics?.estKcalOverride,
    estCarbPctOverride: metrics?.estCarbPctOverride,
    manualDone: stored?.deleted_at ? undefined : metrics?.manualDone,
  };
}

/**
 * For when the calendar may lack the workouts of sessions that the user marked done, all or those with these
 * ids there: they become the user's own, or the next sync would delete them with what they burned. Those
 * that it finds there it follows again.
 */
export async function keepDoneSessions(
  db: Database,
  today: string,
  intervalsIds?: readonly string[],
): Promise<void> {
  const isKept = `source = 'intervals' AND kind = 'session' AND date >= ? AND deleted_at IS NULL
    AND ${IS_MARKED_DONE} ${intervalsIds ? "AND intervals_id IN (SELECT value FROM json_each(?))" : ""}`;
  const oldest = await getSessionSyncOldestISO(db, today);
  const values = intervalsIds ? [oldest, JSON.stringify(intervalsIds)] : [oldest];
  await updateRows(db, "events", { source: "manual" }, isKept, values);
}

/**
 * The first day that a sync of the sessions covers: a week ago, or up to four weeks ago when a week
 * of the running training plan is not summed up yet, whose sessions may still find their activity.
 */
export async function getSessionSyncOldestISO(db: Database, today: string): Promise<string> {
  const weekAgo = shiftDay(today, -7);
  const open = await db.first<{ start: string | null }>(
    `SELECT min(week_start) AS start
     FROM training_plan_weeks AS week JOIN training_plans AS plan ON plan.id = week.plan_id
     WHERE plan.status = 'active' AND plan.deleted_at IS NULL AND week.deleted_at IS NULL
       AND summary_json IS NULL AND week_start >= ? AND week_start < ?`,
    [shiftDay(today, -28), weekAgo],
  );
  return open?.start ?? weekAgo;
}
