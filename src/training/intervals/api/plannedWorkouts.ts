import { idOrNull, readRecord, readRecords } from "@/values/fields";
import { IntervalsIcuError } from "./IntervalsIcuError";
import { athletePath, requestIntervals } from "./requestIntervals";

export interface PlannedWorkout {
  /** The caller's own id, by which the platform knows the workout again. */
  externalId: string;
  date: string;
  sport: keyof typeof TYPES;
  name: string;
  durationSec?: number;
  /** The text of the workout, never blank. */
  description: string;
}

/** Marks the start of a season in the calendar. */
export interface SeasonMarker {
  externalId: string;
  date: string;
  name: string;
}

const TYPES = { swim: "Swim", bike: "Ride", run: "Run", weights: "WeightTraining" };
const BULK_TIMEOUT_MS = 60_000;

/**
 * Writes workouts to the athlete's calendar, over those that are there already, and gives the
 * platform's id of each in the same order.
 */
export async function createPlannedWorkouts(
  apiKey: string,
  athleteId: string,
  workouts: readonly PlannedWorkout[],
  signal?: AbortSignal,
): Promise<{ externalId: string; id: string }[]> {
  if (workouts.length === 0) return [];
  const blank = workouts.find(({ description }) => !description.trim());
  if (blank) {
    throw new IntervalsIcuError(`workout ${blank.externalId} has an empty description`);
  }

  const events = workouts.map(toCalendarEvent);
  const reply = await writeCalendar(apiKey, athleteId, events, signal);
  if (!Array.isArray(reply) || reply.length !== workouts.length) {
    throw new IntervalsIcuError("intervals.icu returned an unexpected bulk response");
  }
  return workouts.map(({ externalId }, index) => {
    const own = readRecords(reply).find(({ external_id }) => external_id === externalId);
    return { externalId, id: requireId(own ?? reply[index]) };
  });
}

/** Gives the platform's id of the marker. */
export async function createSeasonMarker(
  apiKey: string,
  athleteId: string,
  { externalId, date, name }: SeasonMarker,
  signal?: AbortSignal,
): Promise<string> {
  const marker = {
    category: "SEASON_START",
    start_date_local: `${date}T00:00:00`,
    name,
    external_id: externalId,
  };
  const reply = await writeCalendar(apiKey, athleteId, [marker], signal);
  return requireId(Array.isArray(reply) ? reply[0] : null);
}

/**
 * `eventIds` are the platform's own. Those of workouts that the user has already deleted there count as
 * deleted.
 */
export async function deletePlannedWorkouts(
  apiKey: string,
  athleteId: string,
  eventIds: readonly string[],
  signal?: AbortSignal,
): Promise<void> {
  if (eventIds.length === 0) return;
  try {
    await deleteTogether(apiKey, athleteId, eventIds, signal);
  } catch (error) {
    if (!(error instanceof IntervalsIcuError && error.status === 404)) throw error;
    if (eventIds.length === 1) return;
    // One unknown id may have kept all of them.
    for (const id of eventIds) await deletePlannedWorkouts(apiKey, athleteId, [id], signal);
  }
}

async function deleteTogether(
  apiKey: string,
  athleteId: string,
  eventIds: readonly string[],
  signal?: AbortSignal,
): Promise<void> {
  await requestIntervals(apiKey, `${athletePath(athleteId)}/events/bulk-delete`, {
    method: "PUT",
    body: eventIds.map((id) => ({ id: String(Number(id)) === id ? Number(id) : id })),
    mayBeEmpty: true,
    timeoutMs: BULK_TIMEOUT_MS,
    signal,
  });
}

function toCalendarEvent(workout: PlannedWorkout) {
  const { externalId, date, sport, name, durationSec = 0, description } = workout;
  return {
    category: "WORKOUT",
    start_date_local: `${date}T00:00:00`,
    type: TYPES[sport],
    name,
    description,
    external_id: externalId,
    ...(Number.isFinite(durationSec) &&
      durationSec > 0 && { moving_time: Math.round(durationSec) }),
  };
}

function writeCalendar(
  apiKey: string,
  athleteId: string,
  events: readonly object[],
  signal?: AbortSignal,
): Promise<unknown> {
  return requestIntervals(apiKey, `${athletePath(athleteId)}/events/bulk?upsert=true`, {
    method: "POST",
    body: events,
    timeoutMs: BULK_TIMEOUT_MS,
    signal,
  });
}

function requireId(event: unknown): string {
  const id = idOrNull(readRecord(event).id);
  if (id === null) throw new IntervalsIcuError("intervals.icu response is missing an id");
  return id;
}
