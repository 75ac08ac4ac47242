import { truncateForPrompt } from "@/ai/prompts/truncateForPrompt";
import type { IntervalsActivity } from "@/training/intervals/api/getActivities";
import { fmt1, roundWhole, sum, wholeOrNull } from "@/values/numbers";
import { sessionStatus } from "@/values/sessionStatus";
import type { SummaryActivity, SummaryPlannedItem, WeekSummary } from "../stored/weekSummary";
import type { WeekHistory } from "./fetchWeekHistory";
import type { PlannedSession } from "./plannedFromStored";
import { toSummarySport } from "./toSummarySport";

interface WeekFacts extends Pick<WeekHistory, "activities" | "comments"> {
  weekStart: string;
  weekEnd: string;
  planned: readonly PlannedSession[];
  today: string;
}

/** What was done in a week, and what became of its plan. */
export function buildWeekSummary(week: WeekFacts): Omit<WeekSummary, "aiText" | "generatedAt"> {
  const { weekStart, weekEnd } = week;
  const activities = week.activities.map((activity) =>
    toSummaryActivity(activity, week.comments.get(activity.id)),
  );
  const minutesBySport: WeekSummary["minutesBySport"] = {};
  for (const { sport, minutes } of activities) {
    minutesBySport[sport] = (minutesBySport[sport] ?? 0) + minutes;
  }
  const items = week.planned.map((session) => toItem(session, week.today));
  const count = (status: SummaryPlannedItem["status"]) =>
    items.filter((item) => item.status === status).length;
  return {
    weekStart,
    weekEnd,
    sessionCount: activities.length,
    totalMinutes: sum(activities.map(({ minutes }) => minutes)),
    totalLoad: sum(activities.map(({ load }) => load ?? 0)),
    avgHr: averageHeartRate(activities),
    minutesBySport,
    activities,
    planned: {
      total: items.length,
      done: count("done"),
      missed: count("missed"),
      upcoming: count("planned"),
      items,
    },
  };
}

const MAX_COMMENT_LENGTH = 300;

function toSummaryActivity(
  activity: IntervalsActivity,
  comments: readonly string[] = [],
): SummaryActivity {
  const { id, date, name, distance } = activity;
  return {
    id,
    date,
    name,
    sport: toSummarySport(activity.type),
    minutes: roundWhole((activity.moving_time || activity.elapsed_time || 0) / 60),
    distanceKm: distance && distance > 0 ? fmt1(distance / 1000) : null,
    load: wholeOrNull(activity.icu_training_load),
    avgHr: wholeOrNull(activity.average_heartrate),
    comments: comments.map(truncateComment).filter(Boolean),
  };
}

function truncateComment(comment: string): string {
  return truncateForPrompt(comment.replace(/\s+/g, " "), MAX_COMMENT_LENGTH);
}

function toItem(session: PlannedSession, today: string): SummaryPlannedItem {
  const { date, name, sport, plannedTimeS, pairedActivityId, manualDone } = session;
  return {
    date,
    name,
    sport: toSummarySport(sport),
    plannedMinutes: plannedTimeS === null ? null : roundWhole(plannedTimeS / 60),
    status: sessionStatus(date, pairedActivityId, today, manualDone),
  };
}

/** An hour counts twice as much as half an hour. */
function averageHeartRate(activities: readonly SummaryActivity[]): number | null {
  const measured = activities.flatMap(({ avgHr, minutes }) =>
    avgHr && minutes > 0 ? { minutes, beats: avgHr * minutes } : [],
  );
  if (measured.length === 0) return null;
  return roundWhole(
    sum(measured.map(({ beats }) => beats)) / sum(measured.map(({ minutes }) => minutes)),
  );
}
