import type { PlanRunContext } from "../coach/planRunContext.types";
import { TrainingGenerateError } from "../coach/TrainingGenerateError";
import type { StoredWeek } from "../stored/storedWeek";
import { loadEnergyHistory } from "./loadEnergyHistory";
import { requireWeek } from "./requireWeek";
import { writeWeek } from "./writeWeek";

/** Writes a stored week to the calendar of intervals.icu. Fails with a `TrainingGenerateError`. */
export async function syncWeekToIntervals(
  run: PlanRunContext,
  weekIndex: number,
): Promise<StoredWeek> {
  const target = await requireWeek(run, weekIndex);
  const history = await loadEnergyHistory(run, target.credentials);
  if (run.signal.aborted) throw new TrainingGenerateError("cancelled", { weekIndex });
  return writeWeek(run, { ...target, history });
}
