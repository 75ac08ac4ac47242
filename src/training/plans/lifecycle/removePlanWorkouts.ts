import type { ParseKeys } from "i18next";
import { softDeleteIntervalsSessionsByIds } from "@/db/tables/events";
import { listWeeks, upsertWeeks } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import type { TrainingPlanRow, TrainingPlanWeekRow } from "@/records/rows.types";
import { deletePlannedWorkouts } from "@/training/intervals/api/plannedWorkouts";
import type { IntervalsCredentials } from "@/training/intervals/useIntervalsConnection";
import { listOpenWorkouts } from "../intervals/listOpenWorkouts";
import { storedWeekEnd } from "../periodization/planWeeks";
import { parseStoredSessions, storedEventIds, withoutWorkouts } from "../stored/storedWeek";

/** The user wants something gone from intervals.icu that the app can't reach. */
export class IntervalsNotConnectedError extends Error {
  override name = "IntervalsNotConnectedError";
}

/** What to tell the user when `removePlanWorkouts` fails. */
export function removalFailureKey(error: unknown): ParseKeys {
  return error instanceof IntervalsNotConnectedError
    ? "trainings.history.removeWorkoutsNotConnected"
    : "trainings.history.removeWorkoutsFailed";
}

type Week = Pick<TrainingPlanWeekRow, "sessions_json" | "week_start">;

/** The ids of a plan's workouts that are still to come in the calendar of intervals.icu. */
export function upcomingPlanEventIds(weeks: readonly Week[], today: string): string[] {
  // What a week that is over still has to delete lies in the past, too.
  const ids = weeks
    .filter((week) => storedWeekEnd(week) >= today)
    .flatMap((week) => storedEventIds(parseStoredSessions(week.sessions_json), today));
  return [...new Set(ids)];
}

interface Removal {
  db: Database;
  /** An ended one, or one that is about to be deleted: then the status is "ended" as well. */
  plan: Pick<TrainingPlanRow, "id" | "status">;
  /** Null while intervals.icu isn't connected, which fails. */
  credentials: IntervalsCredentials | null;
  today: string;
}

/**
 * Takes the plan's upcoming workouts out of the calendar of intervals.icu and out of that of the app,
 * unless they are done, and gives their number. The plan keeps its sessions.
 */
export async function removePlanWorkouts({
  db,
  plan,
  credentials,
  today,
}: Removal): Promise<number> {
  if (plan.status !== "ended") {
    throw new Error("Only the workouts of an ended plan can be removed");
  }
  if (!credentials) throw new IntervalsNotConnectedError();
  const eventIds = await listOpenWorkouts(
    db,
    upcomingPlanEventIds(await listWeeks(db, plan.id), today),
  );
  if (eventIds.length === 0) return 0;

  await deletePlannedWorkouts(credentials.apiKey, credentials.athleteId, eventIds);
  await db.transaction(async (tx) => {
    const weeks = await listWeeks(tx, plan.id);
    await upsertWeeks(
      tx,
      weeks.flatMap((week) => clearedWeek(week, eventIds) ?? []),
    );
    await softDeleteIntervalsSessionsByIds(tx, eventIds);
  });
  return eventIds.length;
}

/** Null when the week has none of them. */
function clearedWeek(week: TrainingPlanWeekRow, eventIds: readonly string[]) {
  const stored = parseStoredSessions(week.sessions_json);
  if (!stored || !storedEventIds(stored).some((id) => eventIds.includes(id))) return null;
  const { plan_id, week_index, phase, week_start } = week;
  const sessions_json = JSON.stringify(withoutWorkouts(stored, eventIds));
  return { plan_id, week_index, phase, week_start, sessions_json };
}
