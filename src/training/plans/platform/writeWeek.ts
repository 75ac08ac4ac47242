import { upsertWeek, type WeekToSave } from "@/db/trainingPlans";
import { withEnergyMarkers } from "@/records/energyMarkers";
import { type ActivityEnergySample, estimateSessionEnergy } from "@/records/sessionEnergy";
import {
  createPlannedWorkouts,
  deletePlannedWorkouts,
  type PlannedWorkout,
} from "@/training/intervals/api/plannedWorkouts";
import type { IntervalsCredentials } from "@/training/intervals/useIntervalsConnection";
import type { PlanRunContext } from "../coach/planRunContext.types";
import type { StoredSession, StoredWeek } from "../weeks/storedWeek";
import { askPlatform } from "./askPlatform";

export type WeekRow = Omit<WeekToSave, "sessions_json">;

interface WeekToWrite {
  credentials: IntervalsCredentials;
  /** The row that the week is stored in, for every step of the write. */
  row: WeekRow;
  week: StoredWeek;
  /** Workouts that make room first: the new ones have the ids that the app gave to the old ones. */
  deleteFirst: readonly string[];
  history: readonly ActivityEnergySample[];
}

/**
 * Writes a week's sessions from today on to the calendar of intervals.icu, and gives the week as it is
 * stored then. After a failure the next write goes on where this one stopped.
 */
export async function writeWeek(
  { db, today, signal, onStage }: PlanRunContext,
  { credentials, row, week, deleteFirst, history }: WeekToWrite,
): Promise<StoredWeek> {
  const { apiKey, athleteId } = credentials;
  const failure = { signal, code: "partialWrite", weekIndex: row.week_index } as const;
  onStage("writing");

  let current = week;
  if (deleteFirst.length > 0) {
    await askPlatform(failure, () => deletePlannedWorkouts(apiKey, athleteId, deleteFirst, signal));
    current = withoutPendingDeletes(week);
    await storeWeek(db, row, current);
  }

  const workouts = current.sessions
    .filter(({ eventId, date }) => !eventId && date >= today)
    .map((session) => toWorkout(session, history));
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

/** Without white space, or the week can't be found by its sessions. */
export function storeWeek(db: PlanRunContext["db"], row: WeekRow, week: StoredWeek): Promise<void> {
  return upsertWeek(db, { ...row, sessions_json: JSON.stringify(week) });
}

export function withoutPendingDeletes({
  pending_delete_event_ids: _,
  ...week
}: StoredWeek): StoredWeek {
  return week;
}

function toWorkout(
  session: StoredSession,
  history: readonly ActivityEnergySample[],
): PlannedWorkout {
  const { externalId, date, sport, name, duration_min: durationMin, intensity } = session;
  const estimate = estimateSessionEnergy({ sport, intensity, durationMin }, history);
  return {
    ...{ externalId, date, sport, name },
    durationSec: durationMin * 60,
    description: withEnergyMarkers(session.description, estimate),
  };
}
