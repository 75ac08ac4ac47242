import { deletePlannedWorkouts } from "@/training/intervals/api/plannedWorkouts";
import { nowIso } from "@/values/dates";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { TrainingGenerateError } from "../coach/TrainingGenerateError";
import { askPlatform } from "../platform/askPlatform";
import { findStrays, storeWeek } from "../platform/writeWeek";
import { isStoredWeekSynced, type StoredWeek, storedEventIds } from "../stored/storedWeek";
import { advancePlan, chooseWeek } from "./chooseWeek";

/**
 * Makes a rest week, or takes the rest of its sessions out of a week that has begun. Without an index
 * it is the next week. Gives the week's index; fails with a `TrainingGenerateError`.
 */
export async function createEmptyWeek(
  run: PlanRunContext,
  { weekIndex: index }: { weekIndex?: number } = {},
): Promise<number> {
  const { db, intervals, today, signal, onStage } = run;
  const chosen = await chooseWeek(run, index);
  const { stored, row, weekIndex, kept, fromDate } = chosen;
  const week: StoredWeek = {
    version: 1,
    week_summary: "",
    intervals_status: isStoredWeekSynced(stored) ? "ok" : "not_synced",
    repaired: false,
    dropped: 0,
    warnings: [],
    sessions: kept,
    ...(kept.length === 0 && { empty: true }),
    ...(stored?.return_from_break && { return_from_break: stored.return_from_break }),
  };

  // A write without an answer may have put workouts into the calendar all the same.
  const isUnsure = stored?.sessions.some(({ eventId, date }) => !eventId && date >= today);
  const strays =
    intervals && isUnsure ? await findStrays(run, { credentials: intervals, row, week }) : [];
  if (signal.aborted) throw new TrainingGenerateError("cancelled", { weekIndex });
  const oldEventIds = [...new Set([...storedEventIds(stored, fromDate ?? undefined), ...strays])];
  const mustDelete = oldEventIds.length > 0;
  if (mustDelete && !intervals && isStoredWeekSynced(stored)) {
    throw new TrainingGenerateError("noIntervals");
  }

  const dated = { ...row, generated_at: nowIso() };
  // Until the deletion is done, the next run with a connection repeats it before it plans another week.
  const due = { intervals_status: "failed", pending_delete_event_ids: oldEventIds } as const;
  await storeWeek(db, dated, mustDelete ? { ...week, ...due } : week);
  if (mustDelete && intervals) {
    onStage("writing");
    await askPlatform({ signal, code: "partialWrite", weekIndex }, () =>
      deletePlannedWorkouts(intervals.apiKey, intervals.athleteId, oldEventIds, signal),
    );
    await storeWeek(db, dated, week);
  }
  await advancePlan(run, chosen);
  return weekIndex;
}
