import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { isStoredWeekSynced, parseStoredSessions } from "../stored/storedWeek";

type Week = Pick<TrainingPlanWeekRow, "sessions_json"> | null | undefined;

/** Whether the week stands in the calendar of intervals.icu. */
export function isWeekSynced(week: Week): boolean {
  return isStoredWeekSynced(storedOf(week));
}

/** Whether a sync would write anything: past days never are. */
export function canSyncWeek(week: Week, today: string): boolean {
  const sessions = storedOf(week)?.sessions ?? [];
  return sessions.some(({ eventId, date }) => !eventId && date >= today);
}

export function hasFailedWrite(week: Week): boolean {
  return storedOf(week)?.intervals_status === "failed";
}

/** Made empty, without sessions that had to stay. */
export function isEmptyWeek(week: Week): boolean {
  return storedOf(week)?.empty === true;
}

function storedOf(week: Week) {
  return parseStoredSessions(week?.sessions_json);
}
