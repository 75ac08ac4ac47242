import { PLAN_SPORTS, type PlanSport } from "@/records/planSports";
import { TRAINING_INTENSITIES } from "@/records/trainingIntensities";
import { cutText } from "@/values/cutText";
import { isCalendarDate } from "@/values/dates";
import { fmt1, sum } from "@/values/numbers";
import { isObject, parseObject } from "@/values/parseObject";
import type { StoredSession } from "../stored/storedWeek";
import { validateWorkoutDsl } from "../workouts/validateWorkoutDsl";
import { TrainingParseError } from "./TrainingParseError";

export const MIN_SESSION_MIN = 10;
export const MAX_SESSION_MIN = 300;
const MAX_NAME_LENGTH = 80;
/** How far beyond the plan's hours a week may go. */
const MAX_HOURS_OVERFLOW = 0.25;

export type ParsedSession = Omit<StoredSession, "externalId" | "eventId">;

export interface ParsedWeek {
  /** Empty when the coach wrote no note. */
  week_summary: string;
  sessions: ParsedSession[];
  /** Why sessions were dropped, and what else is missing; written for the AI. */
  warnings: string[];
  /** How many sessions came, and how many of them were no good. */
  received: number;
  dropped: number;
}

export interface WeekRules {
  weekStart: string;
  weekEnd: string;
  /** The first day that may be planned, in a stored week that has begun or has something done. */
  fromDate: string | null;
  /** The minutes of this week's sessions that stay. */
  keptMinutes?: number;
  /** Null for no limit. */
  hoursPerWeek: number | null;
  sports?: readonly PlanSport[];
}

/**
 * Reads the coach's reply: an object with "week_summary" and "sessions". Bad sessions are left out;
 * a reply without a good one, or with too many hours, is a `TrainingParseError`.
 */
export function parseTrainingResponse(reply: string, rules: WeekRules): ParsedWeek {
  const answer = findObject(reply);
  if (!answer) {
    throw new TrainingParseError("json", ["response is not valid JSON (expected one JSON object)"]);
  }
  const entries: unknown[] = Array.isArray(answer.sessions) ? answer.sessions : [];
  const results = entries.map((entry) => readSession(entry, rules));
  const sessions = results.filter((result) => typeof result !== "string");
  const warnings = results.flatMap((result, index) =>
    typeof result === "string" ? `session ${index + 1} dropped: ${result}` : [],
  );
  const counts = { received: entries.length, dropped: warnings.length };

  if (sessions.length === 0) {
    const errors = entries.length > 0 ? warnings : ['"sessions" is missing or empty'];
    throw new TrainingParseError("no_sessions", errors, counts);
  }
  const hoursError = checkHours(sessions, rules);
  if (hoursError) throw new TrainingParseError("hours", [hoursError], counts);

  const week_summary = textOf(answer.week_summary);
  if (!week_summary) warnings.push("week_summary missing");
  return { week_summary, sessions, warnings, ...counts };
}

/** Also in a code fence or between other text. */
function findObject(reply: string): Record<string, unknown> | null {
  const object = reply.slice(reply.indexOf("{"), reply.lastIndexOf("}") + 1);
  return parseObject(object) ?? parseObject(withEscapedBreaks(object));
}

/** A workout has many lines, and some replies break them as they are, which JSON doesn't allow. */
function withEscapedBreaks(json: string): string {
  return json.replace(/"[^"\\]*(?:\\[\s\S][^"\\]*)*"?/g, (text) =>
    text.replace(/\r?\n/g, "\\n").replace(/\t/g, " "),
  );
}

/** The session, or why it is no good. */
function readSession(entry: unknown, rules: WeekRules): ParsedSession | string {
  if (!isObject(entry)) return "not an object";

  const sport = PLAN_SPORTS.find((known) => known === textOf(entry.sport).toLowerCase());
  if (!sport) return `unknown sport ${quote(entry.sport)}`;
  if (rules.sports && !rules.sports.includes(sport)) {
    return `sport "${sport}" is not one of the plan's sports (${rules.sports.join(", ")})`;
  }

  const date = textOf(entry.date);
  const { weekStart, weekEnd, fromDate } = rules;
  if (!isCalendarDate(date)) return `invalid date ${quote(entry.date)}`;
  if (date < weekStart || date > weekEnd) {
    return `date ${date} outside the week ${weekStart} to ${weekEnd}`;
  }
  if (fromDate && date < fromDate) {
    return `date ${date} is before ${fromDate}, plan from ${fromDate} only`;
  }

  const duration_min = readMinutes(entry.duration_min);
  if (duration_min === null) return `invalid duration_min ${quote(entry.duration_min)}`;
  if (duration_min < MIN_SESSION_MIN || duration_min > MAX_SESSION_MIN) {
    return `duration_min ${duration_min} outside ${MIN_SESSION_MIN}-${MAX_SESSION_MIN}`;
  }

  const intensity = TRAINING_INTENSITIES.find(
    (known) => known === textOf(entry.intensity).toLowerCase(),
  );
  if (!intensity) return `unknown intensity ${quote(entry.intensity)}`;

  const name = cutText(textOf(entry.name), MAX_NAME_LENGTH).trim();
  if (!name) return "missing name";
  if (typeof entry.description !== "string") return "missing description";

  const workout = validateWorkoutDsl(withLineBreaks(entry.description), {
    durationMin: duration_min,
  });
  if (!workout.ok) return `bad workout description: ${workout.errors.join(", ")}`;
  const { text: description, repaired } = workout;
  return { sport, date, duration_min, intensity, name, description, repaired };
}

function readMinutes(value: unknown): number | null {
  const minutes = typeof value === "string" || typeof value === "number" ? Number(value) : NaN;
  return Number.isFinite(minutes) ? Math.round(minutes) : null;
}

/** Some replies escape their line breaks twice. */
function withLineBreaks(text: string): string {
  return text.includes("\n") ? text : text.replace(/\\r?\\n|\\n/g, "\n");
}

function checkHours(
  sessions: readonly ParsedSession[],
  { keptMinutes = 0, hoursPerWeek }: WeekRules,
): string | null {
  if (hoursPerWeek === null) return null;
  const minutes = keptMinutes + sum(sessions.map(({ duration_min }) => duration_min));
  const hours = minutes / 60;
  const cap = hoursPerWeek * (1 + MAX_HOURS_OVERFLOW);
  if (hours <= cap + 1e-9) return null;
  return `total ${fmt1(hours)} h exceeds the weekly limit of ${hoursPerWeek} h (max ${fmt1(cap)} h)`;
}

function textOf(value: unknown): string {
  return typeof value === "string" ? value.trim() : "";
}

function quote(value: unknown): string {
  return `"${typeof value === "string" ? value : JSON.stringify(value)}"`;
}
