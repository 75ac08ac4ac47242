import { logFailure } from "@/platform/logFailure";
import { nowIso } from "@/values/dates";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { TrainingGenerateError } from "../coach/TrainingGenerateError";
import { findStrays, storeWeek, writeWeek } from "../intervals/writeWeek";
import { isStoredWeekSynced, type StoredWeek } from "../stored/storedWeek";
import { advancePlan, chooseWeek } from "./chooseWeek";

/**
 * Makes a rest week, or takes the rest of its sessions out of a week that has begun. Without an index
 * it is the next week. Gives the week's index; fails with a `TrainingGenerateError`.
 */
export async function createEmptyWeek(
  run: PlanRunContext,
  { weekIndex: index }: { weekIndex?: number } = {},
): Promise<number> {
  const { db, intervals, today, signal } = run;
  const chosen = await chooseWeek(run, index);
  const { stored, row, weekIndex, kept, outdatedEventIds } = chosen;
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

  if (outdatedEventIds.length > 0 && !intervals && isStoredWeekSynced(stored)) {
    throw new TrainingGenerateError("noIntervals");
  }
  // A write without an answer may have put workouts into the calendar all the same.
  const mayHaveStrays = stored?.sessions.some(({ eventId, date }) => !eventId && date >= today);
  const strays =
    intervals && mayHaveStrays
      ? await findStrays(run, { credentials: intervals, row, week }).catch((error) => {
          logFailure("Looking for workouts of an emptied week")(error);
          return null;
        })
      : [];
  if (signal.aborted) throw new TrainingGenerateError("cancelled", { weekIndex });
  const surplus = [...new Set([...outdatedEventIds, ...(strays ?? [])])];

  const dated = { ...row, generated_at: nowIso() };
  // Until they are gone, the next run with a connection tries again before it plans another week.
  const due = { ...week, intervals_status: "failed", pending_delete_event_ids: surplus } as const;
  // A calendar that could not be read may hold some, too.
  const isDue = surplus.length > 0 || strays === null;
  await storeWeek(db, dated, isDue ? due : week);
  if (surplus.length > 0 && intervals) {
    await writeWeek(run, { credentials: intervals, row: dated, week: due, history: [] });
    // The write marks the week as synced, which an emptied one is only if it was before.
    await storeWeek(db, dated, week);
  }
  await advancePlan(run, chosen);
  return weekIndex;
}
