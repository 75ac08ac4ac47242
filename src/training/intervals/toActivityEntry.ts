import { serializeActivityMetrics } from "@/records/activityMetrics";
import { intervalsEntryId } from "@/records/intervalsEntryId";
import { assumedCarbsFromKcal } from "@/records/sessionEnergy";
import type { IntervalsActivity } from "./api/getActivities";
import { toActivityMetrics } from "./toActivityMetrics";

type KnownActivity = Pick<IntervalsActivity, "id" | "name"> & Partial<IntervalsActivity>;

/** The entry that logs an activity of the platform on a day. */
export function toActivityEntry(activity: KnownActivity, date: string) {
  const kcal = activity.calories ?? 0;
  return {
    id: intervalsEntryId(activity.id),
    food_name: activity.name,
    date,
    kcal,
    carbs_g: assumedCarbsFromKcal(kcal),
    source: "intervals_icu",
    activity_json: serializeActivityMetrics({
      ...toActivityMetrics(activity),
      athleteId: activity.athleteId,
    }),
  } as const;
}
