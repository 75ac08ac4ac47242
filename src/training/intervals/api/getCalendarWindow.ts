import type { IntervalsPlannedSession, IntervalsRace } from "@/records/intervals.types";
import { byDate, isCalendarDate } from "@/values/dates";
import {
  dayOrNull,
  type Fields,
  idOrNull,
  numberOrNull,
  readRecord,
  readRecords,
  textOrNull,
} from "@/values/fields";
import { IntervalsIcuError } from "./IntervalsIcuError";
import { athletePath, requestIntervals } from "./requestIntervals";

interface CalendarWindow {
  races: IntervalsRace[];
  sessions: IntervalsPlannedSession[];
}

type CalendarItem = Pick<IntervalsRace, "id" | "date">;

const RACE_PREFIX = "RACE_";

/** The races and planned workouts of a range, each by date. Both days belong to the range. */
export async function getCalendarWindow(
  apiKey: string,
  athleteId: string,
  oldest: string,
  newest: string,
  signal?: AbortSignal,
): Promise<CalendarWindow> {
  const path = `${athletePath(athleteId)}/events?oldest=${oldest}&newest=${newest}`;
  const reply = await requestIntervals(apiKey, path, { signal });
  // Taken for an empty calendar, it would delete the races and sessions that came from there.
  if (!Array.isArray(reply)) throw new IntervalsIcuError();

  const window: CalendarWindow = { races: [], sessions: [] };
  for (const fields of readRecords(reply)) {
    const item = readItem(fields);
    const category = textOrNull(fields.category);
    if (!item || !category) continue;
    if (category.startsWith(RACE_PREFIX)) window.races.push(readRace(fields, item, category));
    if (category === "WORKOUT") window.sessions.push(readSession(fields, item));
  }
  window.races.sort(byDate);
  window.sessions.sort(byDate);
  return window;
}

export async function getPlannedSessions(
  apiKey: string,
  athleteId: string,
  oldest: string,
  newest: string,
  signal?: AbortSignal,
): Promise<IntervalsPlannedSession[]> {
  return (await getCalendarWindow(apiKey, athleteId, oldest, newest, signal)).sessions;
}

function readItem(fields: Fields): CalendarItem | null {
  const id = idOrNull(fields.id);
  const date = dayOrNull(fields.start_date_local);
  return id !== null && date !== null && isCalendarDate(date) ? { id, date } : null;
}

function readRace(fields: Fields, item: CalendarItem, category: string): IntervalsRace {
  const priority = category.slice(-1);
  return {
    ...item,
    name: textOrNull(fields.name) ?? "Race",
    priority: priority === "B" || priority === "C" ? priority : "A",
    sport: textOrNull(fields.type),
    distanceM: numberOrNull(fields.distance),
    description: textOrNull(fields.description),
    plannedTimeS: numberOrNull(fields.moving_time),
  };
}

function readSession(fields: Fields, item: CalendarItem): IntervalsPlannedSession {
  const sport = textOrNull(fields.type);
  const { steps } = readRecord(fields.workout_doc);
  return {
    ...item,
    name: textOrNull(fields.name) ?? sport ?? "Session",
    sport,
    description: textOrNull(fields.description),
    plannedTimeS: numberOrNull(fields.moving_time),
    plannedLoad: numberOrNull(fields.icu_training_load),
    plannedIntensityPct: numberOrNull(fields.icu_intensity),
    steps: Array.isArray(steps) ? steps : null,
    pairedActivityId: idOrNull(fields.paired_activity_id),
    externalId: textOrNull(fields.external_id),
  };
}
