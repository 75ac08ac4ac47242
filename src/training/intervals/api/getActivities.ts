import {
  dayOrNull,
  type Fields,
  idOrNull,
  numberOrNull,
  readRecords,
  textOrNull,
} from "@/values/fields";
import { isAmount } from "@/values/numbers";
import { IntervalsIcuError } from "./IntervalsIcuError";
import { athletePath, requestIntervals } from "./requestIntervals";

/** A completed activity, with the platform's names for its fields. */
export interface IntervalsActivity {
  id: string;
  name: string;
  /** Such as "Ride". */
  type: string | null;
  date: string | null;
  /** In kcal. */
  calories: number | null;
  /** In seconds. */
  moving_time: number | null;
  elapsed_time: number | null;
  /** In metres. */
  distance: number | null;
  total_elevation_gain: number | null;
  average_heartrate: number | null;
  max_heartrate: number | null;
  /** In metres per second. */
  average_speed: number | null;
  icu_training_load: number | null;
  /** In percent. */
  icu_intensity: number | null;
  icu_average_watts: number | null;
  average_watts: number | null;
  icu_weighted_avg_watts: number | null;
  /** The planned workout that it fulfilled. */
  paired_event_id: string | null;
  /** In whose list it stands. */
  athleteId: string;
}

/** Both days belong to the range. */
export async function getActivitiesInRange(
  apiKey: string,
  athleteId: string,
  oldest: string,
  newest: string,
  signal?: AbortSignal,
): Promise<IntervalsActivity[]> {
  const path = `${athletePath(athleteId)}/activities?oldest=${oldest}&newest=${newest}`;
  const reply = await requestIntervals(apiKey, path, { signal });
  // Whoever takes it for days without activities deletes those on the phone.
  if (!Array.isArray(reply)) throw new IntervalsIcuError();
  return readRecords(reply).flatMap((fields) => readActivity(fields, athleteId) ?? []);
}

export function getActivitiesForDate(
  apiKey: string,
  athleteId: string,
  date: string,
): Promise<IntervalsActivity[]> {
  return getActivitiesInRange(apiKey, athleteId, date, date);
}

function readActivity(fields: Fields, athleteId: string): IntervalsActivity | null {
  const id = idOrNull(fields.id);
  if (id === null) return null;
  const type = textOrNull(fields.type);
  return {
    id,
    name: textOrNull(fields.name) ?? type ?? "Activity",
    type,
    date: dayOrNull(fields.start_date_local),
    calories: isAmount(fields.calories) ? fields.calories : null,
    moving_time: numberOrNull(fields.moving_time),
    elapsed_time: numberOrNull(fields.elapsed_time),
    distance: numberOrNull(fields.distance),
    total_elevation_gain: numberOrNull(fields.total_elevation_gain),
    average_heartrate: numberOrNull(fields.average_heartrate),
    max_heartrate: numberOrNull(fields.max_heartrate),
    average_speed: numberOrNull(fields.average_speed),
    icu_training_load: numberOrNull(fields.icu_training_load),
    icu_intensity: numberOrNull(fields.icu_intensity),
    icu_average_watts: numberOrNull(fields.icu_average_watts),
    average_watts: numberOrNull(fields.average_watts),
    icu_weighted_avg_watts: numberOrNull(fields.icu_weighted_avg_watts),
    paired_event_id: idOrNull(fields.paired_event_id),
    athleteId,
  };
}
