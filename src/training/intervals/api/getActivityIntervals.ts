import { trimmedText } from "@/records/metricsCodec";
import { numberOrNull, readRecord, readRecords } from "@/values/fields";
import { activityPath, requestIntervals } from "./requestIntervals";

/** A part of an activity, such as one repetition of a workout. */
export interface ActivityInterval {
  /** Such as "WORK". */
  type: string | null;
  label: string | null;
  /** Since the activity's start. */
  startS: number | null;
  movingTimeS: number | null;
  distanceM: number | null;
  avgHr: number | null;
  maxHr: number | null;
  avgSpeedMs: number | null;
  avgWatts: number | null;
  avgCadence: number | null;
  elevationGainM: number | null;
  /** The number of the training zone. */
  zone: number | null;
}

export async function getActivityIntervals(
  apiKey: string,
  activityId: string,
  signal?: AbortSignal,
): Promise<ActivityInterval[]> {
  const path = `${activityPath(activityId)}/intervals`;
  const reply = readRecord(await requestIntervals(apiKey, path, { signal }));
  return readRecords(reply.icu_intervals).map((fields) => ({
    type: trimmedText(fields.type) ?? null,
    label: trimmedText(fields.label) ?? null,
    startS: numberOrNull(fields.start_time),
    movingTimeS: numberOrNull(fields.moving_time),
    distanceM: numberOrNull(fields.distance),
    avgHr: numberOrNull(fields.average_heartrate),
    maxHr: numberOrNull(fields.max_heartrate),
    avgSpeedMs: numberOrNull(fields.average_speed),
    avgWatts: numberOrNull(fields.average_watts),
    avgCadence: numberOrNull(fields.average_cadence),
    elevationGainM: numberOrNull(fields.total_elevation_gain),
    zone: numberOrNull(fields.zone),
  }));
}
