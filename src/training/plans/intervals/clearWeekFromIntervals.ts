import { deletePlannedWorkouts } from "@/training/intervals/api/plannedWorkouts";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { type StoredWeek, storedEventIds, withoutWorkouts } from "../stored/storedWeek";
import { askPlatform } from "./askPlatform";
import { listOpenWorkouts } from "./listOpenWorkouts";
import { requireWeek } from "./requireWeek";
import { storeWeekWithout } from "./writeWeek";

/**
 * Takes a week's workouts from today on out of the calendar of intervals.icu, unless they are done. Its
 * sessions stay, to be written again. Fails with a `TrainingGenerateError`.
 */
export async function clearWeekFromIntervals(
  run: PlanRunContext,
  weekIndex: number,
): Promise<StoredWeek> {
  const { db, today, signal } = run;
  const { credentials, row, week } = await requireWeek(run, weekIndex);
  const { apiKey, athleteId } = credentials;
  const eventIds = await listOpenWorkouts(db, storedEventIds(week, today));
  await askPlatform({ signal, code: "intervals", weekIndex }, () =>
    deletePlannedWorkouts(apiKey, athleteId, eventIds, signal),
  );
  const cleared = { ...withoutWorkouts(week, eventIds), intervals_status: "not_synced" } as const;
  await storeWeekWithout(db, eventIds, row, cleared);
  return cleared;
}
