import { numberOrNull, readRecord } from "@/values/fields";
import { athletePath, requestIntervals } from "./requestIntervals";

/** The athlete's weight in kg, null when the platform knows none. */
export async function getLatestWeight(apiKey: string, athleteId: string): Promise<number | null> {
  const athlete = readRecord(await requestIntervals(apiKey, athletePath(athleteId)));
  return numberOrNull(athlete.icu_weight);
}
