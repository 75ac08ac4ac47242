import {
  type LocalActivityCarbs,
  listActivityEnergyHistory,
  listLocalActivityCarbs,
} from "@/db/tables/activityEntries";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { intervalsEntryId } from "@/records/intervalsEntryId";
import {
  type ActivityEnergySample,
  assumedCarbsFromKcal,
  isAssumedCarbs,
} from "@/records/sessionEnergy";
import {
  getActivitiesInRange,
  type IntervalsActivity,
} from "@/training/intervals/api/getActivities";
import { toActivityMetrics } from "@/training/intervals/toActivityMetrics";
import type { IntervalsCredentials } from "@/training/intervals/useIntervalsConnection";
import { shiftDay } from "@/values/dates";
import type { PlanRunContext } from "../coach/planRunContext.types";

const HISTORY_DAYS = 365;

/**
 * The past year's activities, by which a run judges what its sessions will burn. Never fails: without
 * them the workouts go to intervals.icu without an estimate.
 */
export async function loadEnergyHistory(
  { db, today, signal }: Pick<PlanRunContext, "db" | "today" | "signal">,
  credentials: IntervalsCredentials,
): Promise<ActivityEnergySample[]> {
  const firstDay = shiftDay(today, -HISTORY_DAYS);
  try {
    return await loadIntervalsEnergyHistory(db, credentials, firstDay, today, signal);
  } catch (error) {
    logFailure("Reading the energy of past activities")(error);
    return [];
  }
}

/** What intervals.icu has of the range, or what the app has logged when it can't be asked. */
async function loadIntervalsEnergyHistory(
  db: Database,
  { apiKey, athleteId }: IntervalsCredentials,
  firstDay: string,
  lastDay: string,
  signal?: AbortSignal,
): Promise<ActivityEnergySample[]> {
  let activities: IntervalsActivity[];
  try {
    activities = await getActivitiesInRange(apiKey, athleteId, firstDay, lastDay, signal);
  } catch {
    return listActivityEnergyHistory(db, firstDay);
  }
  const entries = await listLocalActivityCarbs(db, firstDay);
  return activities.flatMap(
    (activity) => toSample(activity, entries.get(intervalsEntryId(activity.id))) ?? [],
  );
}

/** The user may have corrected what it burned, and have deleted what is no training. */
function toSample(
  activity: IntervalsActivity,
  entry: LocalActivityCarbs | undefined,
): ActivityEnergySample | null {
  const { sport, movingTimeS, intensityPct } = toActivityMetrics(activity);
  const calories = activity.calories ?? 0;
  if (!sport || !movingTimeS || calories <= 0 || entry?.deleted) return null;
  const { kcal, carbsG } = entry ?? { kcal: calories, carbsG: assumedCarbsFromKcal(calories) };
  const carbsAssumed = isAssumedCarbs(kcal, carbsG);
  return { sport, movingTimeS, intensityPct, kcal, carbsG, carbsAssumed };
}
