import { type ActivityMetrics, pickActivityMetrics } from "@/records/activityMetrics";
import type { IntervalsActivity } from "./api/getActivities";

const SPORTS = new Map([
  ["Ride", "ride"],
  ["VirtualRide", "ride"],
  ["Run", "run"],
  ["VirtualRun", "run"],
  ["TrailRun", "run"],
  ["Swim", "swim"],
  ["OpenWaterSwim", "swim"],
  ["Walk", "walk"],
  ["Hike", "walk"],
  ["Workout", "workout"],
  ["WeightTraining", "workout"],
]);

/** What an entry keeps of an activity besides its energy. */
export function toActivityMetrics(activity: Partial<IntervalsActivity>): ActivityMetrics {
  return pickActivityMetrics({
    sport: activity.type && (SPORTS.get(activity.type) ?? "other"),
    movingTimeS: activity.moving_time,
    elapsedTimeS: activity.elapsed_time,
    distanceM: activity.distance,
    elevationGainM: activity.total_elevation_gain,
    avgHr: activity.average_heartrate,
    maxHr: activity.max_heartrate,
    avgSpeedMs: activity.average_speed,
    trainingLoad: activity.icu_training_load,
    intensityPct: activity.icu_intensity,
    avgWatts: activity.icu_average_watts ?? activity.average_watts,
    normWatts: activity.icu_weighted_avg_watts,
  });
}
