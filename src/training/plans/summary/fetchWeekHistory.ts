import { logFailure } from "@/platform/logFailure";
import type { IntervalsPlannedSession } from "@/records/intervals.types";
import { analysisVerdict } from "@/training/activities/analysis/analysisVerdict";
import {
  findStoredAnalysis,
  findStoredNote,
  isAnalysisMessage,
  isNoteMessage,
  stripNoteMarker,
} from "@/training/activities/chatMarkers";
import {
  type ActivityMessage,
  getActivityMessages,
} from "@/training/intervals/api/activityMessages";
import {
  getActivitiesInRange,
  type IntervalsActivity,
} from "@/training/intervals/api/getActivities";
import { getPlannedSessions } from "@/training/intervals/api/getCalendarWindow";
import { getWellness, type WellnessDay } from "@/training/intervals/api/getWellness";
import type { IntervalsCredentials } from "@/training/intervals/useIntervalsConnection";
import { shiftDay } from "@/values/dates";
import { mapWithConcurrency } from "@/values/mapWithConcurrency";

/** What intervals.icu knows of a week. */
export interface WeekHistory {
  /** The last ones, the oldest first. */
  activities: IntervalsActivity[];
  /** What was said about an activity, by its id. */
  comments: ReadonlyMap<string, readonly string[]>;
  /** What an AI made of an activity, by its id. */
  verdicts: ReadonlyMap<string, string>;
  /** Null when the calendar could not be read, which doesn't mean that it is empty. */
  planned: IntervalsPlannedSession[] | null;
  wellness: WellnessDay[];
}

const MAX_WEEK_ACTIVITIES = 12;
const COMMENT_CONCURRENCY = 4;
const MAX_COMMENTS_PER_ACTIVITY = 3;

/** Only a week whose activities can't be read fails; what else is missing leaves a gap. */
export async function fetchWeekHistory(
  { apiKey, athleteId }: IntervalsCredentials,
  weekStart: string,
  weekEnd: string,
  signal: AbortSignal,
): Promise<WeekHistory> {
  const orElse = <Value, Gap>(reading: Promise<Value>, gap: Gap) =>
    reading.catch((error): Gap => {
      if (signal.aborted) throw error;
      logFailure("Reading a part of a training week")(error);
      return gap;
    });

  const [inWeek, planned, wellness] = await Promise.all([
    getActivitiesInRange(apiKey, athleteId, weekStart, weekEnd, signal),
    orElse(getPlannedSessions(apiKey, athleteId, weekStart, weekEnd, signal), null),
    orElse(getWellness(apiKey, athleteId, shiftDay(weekEnd, -6), weekEnd, signal), []),
  ]);
  const activities = latest(inWeek);
  const chats = await mapWithConcurrency(activities, COMMENT_CONCURRENCY, async ({ id }) => {
    const messages = await orElse(getActivityMessages(apiKey, id, signal), []);
    return { id, comments: commentsIn(messages), verdict: verdictIn(messages) };
  });
  return {
    activities,
    planned,
    wellness,
    comments: new Map(chats.map(({ id, comments }) => [id, comments])),
    verdicts: new Map(chats.flatMap(({ id, verdict }) => (verdict ? [[id, verdict]] : []))),
  };
}

function latest(activities: readonly IntervalsActivity[]): IntervalsActivity[] {
  const dayOf = ({ date }: IntervalsActivity) => date ?? "";
  return [...activities]
    .sort((a, b) => (dayOf(a) > dayOf(b) ? -1 : Number(dayOf(a) < dayOf(b))))
    .slice(0, MAX_WEEK_ACTIVITIES)
    .reverse();
}

/** What people wrote, with the athlete's note as it is now. */
function commentsIn(messages: readonly ActivityMessage[]): string[] {
  const note = findStoredNote(messages);
  return messages
    .filter((message) => !isAnalysisMessage(message.content))
    .filter((message) => message === note || !isNoteMessage(message.content))
    .slice(-MAX_COMMENTS_PER_ACTIVITY)
    .map(({ content }) => stripNoteMarker(content));
}

function verdictIn(messages: readonly ActivityMessage[]): string | null {
  const analysis = findStoredAnalysis(messages);
  return analysis && analysisVerdict(analysis.content);
}
