import type { PlanSport } from "@/records/planSports";
import type { TrainingIntensity } from "@/records/trainingIntensities";
import { isObject, parseObject } from "@/values/parseObject";
import type { TrainingBreak } from "../periodization/trainingBreak";
import { withDefaults } from "./withDefaults";

/**
 * A week as it was planned: the content of `sessions_json`. It is written with `JSON.stringify` and
 * no white space, because weeks are found by the text of their sessions' event ids.
 */
export interface StoredWeek {
  version: 1;
  /** The coach's note; empty for an empty week. */
  week_summary: string;
  /** "failed" also stands for a write to intervals.icu that is still due. */
  intervals_status: "ok" | "failed" | "not_synced";
  /** The workout text of some session had to be repaired. */
  repaired: boolean;
  /** How many sessions of the coach's reply were no good. */
  dropped: number;
  warnings: string[];
  sessions: StoredSession[];
  /** Made empty by the user. */
  empty?: boolean;
  /** The break after which this week is a soft restart. */
  return_from_break?: TrainingBreak;
  /** Workouts on intervals.icu that have to go before the next write. */
  pending_delete_event_ids?: string[];
}

export interface StoredSession {
  sport: PlanSport;
  date: string;
  duration_min: number;
  intensity: TrainingIntensity;
  name: string;
  /** The workout, in the text language of `validateWorkoutDsl`. */
  description: string;
  repaired: boolean;
  /** "fenmora-<planId>-w<weekIndex>-<n>": under this id it is written to intervals.icu. */
  externalId: string;
  /** Its id on intervals.icu once it is there. */
  eventId: string | null;
}

/** Null for a text that holds no week. */
export function parseStoredSessions(text: string | null | undefined): StoredWeek | null {
  const stored = parseObject(text ?? "");
  if (stored?.version !== 1 || !Array.isArray(stored.sessions)) return null;
  const { pending_delete_event_ids: pending } = stored;
  return {
    ...withDefaults(stored, BLANK_WEEK),
    sessions: stored.sessions.filter(isSession).map((one) => withDefaults(one, BLANK_SESSION)),
    ...(pending !== undefined && { pending_delete_event_ids: textsIn(pending) }),
  };
}

export function isStoredWeekSynced(week: StoredWeek | null): boolean {
  return week?.intervals_status === "ok" && week.sessions.some(({ eventId }) => eventId);
}

/**
 * The ids under which the week's workouts stand on intervals.icu, also of those that only wait for
 * their deletion. With a first day, sessions before it are left out.
 */
export function storedEventIds(week: StoredWeek | null, firstDay = ""): string[] {
  if (!week) return [];
  const written = week.sessions
    .filter(({ date }) => date >= firstDay)
    .flatMap(({ eventId }) => eventId || []);
  return [...new Set([...written, ...(week.pending_delete_event_ids ?? [])])];
}

/** The week once workouts are gone from intervals.icu. Their sessions stay, to be written again. */
export function withoutWorkouts(week: StoredWeek, eventIds: readonly string[]): StoredWeek {
  const { pending_delete_event_ids: pending = [], ...rest } = week;
  const stillPending = pending.filter((id) => !eventIds.includes(id));
  return {
    ...rest,
    sessions: week.sessions.map((session) =>
      eventIds.includes(session.eventId ?? "") ? { ...session, eventId: null } : session,
    ),
    ...(stillPending.length > 0 && { pending_delete_event_ids: stillPending }),
  };
}

const BLANK_WEEK: StoredWeek = {
  version: 1,
  week_summary: "",
  intervals_status: "not_synced",
  repaired: false,
  dropped: 0,
  warnings: [],
  sessions: [],
};

const BLANK_SESSION = {
  duration_min: 0,
  name: "",
  description: "",
  repaired: false,
  eventId: null,
} as StoredSession;

function isSession(value: unknown): value is Record<string, unknown> {
  return isObject(value) && typeof value.date === "string" && typeof value.externalId === "string";
}

function textsIn(value: unknown): string[] {
  return Array.isArray(value) ? value.filter((item) => typeof item === "string") : [];
}
