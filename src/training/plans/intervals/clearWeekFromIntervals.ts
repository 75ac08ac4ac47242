import { keepDoneSessions } from "@/db/calendar/reconcileIntervalsSessions";
import { deletePlannedWorkouts } from "@/training/intervals/api/plannedWorkouts";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { type StoredWeek, storedEventIds } from "../stored/storedWeek";
import { askPlatform } from "./askPlatform";
import { requireWeek } from "./requireWeek";
import { storeWeek, withoutPendingDeletes } from "./writeWeek";

/**
 * Takes a week's workouts from today on out of the calendar of intervals.icu. Its sessions stay, to be
 * written again. Fails with a `TrainingGenerateError`.
 */
export async function clearWeekFromIntervals(
  run: PlanRunContext,
  weekIndex: number,
): Promise<StoredWeek> {
  const { db, today, signal } = run;
  const { credentials, row, week } = await requireWeek(run, weekIndex);
  const { apiKey, athleteId } = credentials;
  await keepDoneSessions(db, today);
  await askPlatform({ signal, code: "intervals", weekIndex }, () =>
    deletePlannedWorkouts(apiKey, athleteId, storedEventIds(week, today), signal),
  );
  const cleared: StoredWeek = {
    ...withoutPendingDeletes(week),
    intervals_status: "not_synced",
    sessions: week.sessions.map((session) =>
      session.date >= today ? { ...session, eventId: null } : session,
    ),
  };
  await storeWeek(db, row, cleared);
  return cleared;
}
