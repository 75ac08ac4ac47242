import { numberOrNull, readRecord, readRecords } from "@/values/fields";
import { isFiniteNumber } from "@/values/numbers";
import { athletePath, requestIntervals } from "./requestIntervals";

/** The athlete's thresholds in some sports, and the upper bounds of the zones made of them. */
export interface SportZones {
  /** The platform's names of the sports, such as "Ride". */
  types: string[];
  lthr: number | null;
  maxHr: number | null;
  /** In beats per minute. */
  hrZones: number[] | null;
  thresholdPaceMs: number | null;
  /** In percent of the threshold. */
  paceZones: number[] | null;
  ftp: number | null;
  /** In percent of the threshold. */
  powerZones: number[] | null;
}

export async function getSportZones(
  apiKey: string,
  athleteId: string,
  signal?: AbortSignal,
): Promise<SportZones[]> {
  const athlete = readRecord(await requestIntervals(apiKey, athletePath(athleteId), { signal }));
  return readRecords(athlete.sportSettings).map((fields) => ({
    types: Array.isArray(fields.types)
      ? fields.types.filter((type) => typeof type === "string")
      : [],
    lthr: numberOrNull(fields.lthr),
    maxHr: numberOrNull(fields.max_hr),
    hrZones: readBounds(fields.hr_zones),
    thresholdPaceMs: numberOrNull(fields.threshold_pace),
    paceZones: readBounds(fields.pace_zones),
    ftp: numberOrNull(fields.ftp),
    powerZones: readBounds(fields.power_zones),
  }));
}

function readBounds(value: unknown): number[] | null {
  return Array.isArray(value) && value.length > 0 && value.every(isFiniteNumber) ? value : null;
}
