import { keepDoneSessions } from "@/db/calendar/reconcileIntervalsSessions";
import { softDeleteIntervalsSessionsByIds } from "@/db/tables/events";
import { upsertWeek, type WeekToSave } from "@/db/tables/trainingPlans";
import { withEnergyMarkers } from "@/records/energyMarkers";
import { type ActivityEnergySample, estimateSessionEnergy } from "@/records/sessionEnergy";
import { getPlannedSessions } from "@/training/intervals/api/getCalendarWindow";
import {
  createPlannedWorkouts,
  deletePlannedWorkouts,
  type PlannedWorkout,
} from "@/training/intervals/api/plannedWorkouts";
import type { IntervalsCredentials } from "@/training/intervals/useIntervalsConnection";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { storedWeekEnd } from "../periodization/planWeeks";
import { type StoredSession, type StoredWeek, withoutWorkouts } from "../stored/storedWeek";
import { workoutIdPrefix } from "../stored/workoutIdPrefix";
import { askPlatform } from "./askPlatform";

export type WeekRow = Omit<WeekToSave, "sessions_json">;

interface WeekToWrite {
  credentials: IntervalsCredentials;
  /** The row that the week is stored in, for every step of the write. */
  row: WeekRow;
  week: StoredWeek;
  history: readonly ActivityEnergySample[];
}

/**
 * Writes a week's sessions from today on to the calendar of intervals.icu, and gives the week as it is
 * stored then. After a failure the next write goes on where this one stopped.
 */
export async function writeWeek(
  run: PlanRunContext,
  { credentials, row, week, history }: WeekToWrite,
): Promise<StoredWeek> {
  const { db, today, signal } = run;
  const { apiKey, athleteId } = credentials;
  const failure = { signal, code: "partialWrite", weekIndex: row.week_index } as const;
  run.onStage("writing");

  const workouts = week.sessions
    .filter(({ eventId, date }) => !eventId && date >= today)
    .map((session) => toWorkout(session, history));
  const strays = await askPlatform(failure, () => findStrays(run, { credentials, row, week }));
  // They make room first: the new ones have the ids that the app gave to the old ones.
  const surplus = [...new Set([...(week.pending_delete_event_ids ?? []), ...strays])];

  let current = week;
  if (surplus.length > 0) {
    await keepDoneSessions(db, today, surplus);
    await askPlatform(failure, () => deletePlannedWorkouts(apiKey, athleteId, surplus, signal));
    current = withoutWorkouts(week, surplus);
    await storeWeekWithout(db, surplus, row, current);
  }

  const written = await askPlatform(failure, () =>
    createPlannedWorkouts(apiKey, athleteId, workouts, signal),
  );
  const eventIds = new Map(written.map(({ externalId, id }) => [externalId, id]));
  const result: StoredWeek = {
    ...current,
    intervals_status: "ok",
    sessions: current.sessions.map((session) => ({
      ...session,
      eventId: eventIds.get(session.externalId) ?? session.eventId,
    })),
  };
  await storeWeek(db, row, result);
  return result;
}

/**
 * Workouts of an earlier version of the week whose ids the app never got to know, because the answer to
 * their write was lost. Those that are written now take the place of the others.
 */
export async function findStrays(
  { plan, today, signal }: PlanRunContext,
  { credentials, row, week }: Pick<WeekToWrite, "credentials" | "row" | "week">,
): Promise<string[]> {
  const { apiKey, athleteId } = credentials;
  const lastDay = storedWeekEnd(row);
  if (lastDay < today) return [];
  const inCalendar = await getPlannedSessions(apiKey, athleteId, today, lastDay, signal);
  const prefix = workoutIdPrefix(plan.id, row.week_index);
  const belonging = week.sessions.filter(({ eventId, date }) => eventId || date >= today);
  const ownIds = new Set(belonging.map(({ externalId }) => externalId));
  return inCalendar.flatMap(({ id, externalId }) =>
    externalId?.startsWith(prefix) && !ownIds.has(externalId) ? id : [],
  );
}

/** Without white space, or the week can't be found by its sessions. */
export function storeWeek(db: PlanRunContext["db"], row: WeekRow, week: StoredWeek): Promise<void> {
  return upsertWeek(db, { ...row, sessions_json: JSON.stringify(week) });
}

/**
 * The same once workouts are gone from intervals.icu: the next sync may be long in coming, and would delete
 * what the user marks done until then.
 */
export function storeWeekWithout(
  db: PlanRunContext["db"],
  eventIds: readonly string[],
  row: WeekRow,
  week: StoredWeek,
): Promise<void> {
  return db.transaction(async (tx) => {
    await softDeleteIntervalsSessionsByIds(tx, eventIds);
    await storeWeek(tx, row, week);
  });
}

function toWorkout(
  session: StoredSession,
  history: readonly ActivityEnergySample[],
): PlannedWorkout {
  const { externalId, date, sport, name, duration_min: durationMin, intensity } = session;
  const estimate = estimateSessionEnergy({ sport, intensity, durationMin }, history);
  return {
    externalId,
    date,
    sport,
    name,
    durationSec: durationMin * 60,
    description: withEnergyMarkers(session.description, estimate),
  };
}
