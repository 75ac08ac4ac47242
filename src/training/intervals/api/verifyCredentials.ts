import { athletePath, requestIntervals } from "./requestIntervals";

/** Fails with an `IntervalsIcuError` when the platform refuses the key or the athlete id. */
export async function verifyCredentials(apiKey: string, athleteId: string): Promise<void> {
  await requestIntervals(apiKey, athletePath(athleteId));
}
