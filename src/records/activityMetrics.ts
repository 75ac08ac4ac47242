import { finiteNumber, metricsCodec, trimmedText } from "./metricsCodec";

/** What is known of a training activity besides its energy, as an entry keeps it. */
export interface ActivityMetrics {
  /** "ride", "run", "swim", "walk", "workout" or "other" in imported activities. */
  sport?: string;
  movingTimeS?: number;
  elapsedTimeS?: number;
  distanceM?: number;
  elevationGainM?: number;
  avgHr?: number;
  maxHr?: number;
  avgSpeedMs?: number;
  trainingLoad?: number;
  /** 100 is an effort at threshold. */
  intensityPct?: number;
  avgWatts?: number;
  normWatts?: number;
  /** Whose it is on the training platform; unknown in entries of earlier versions. */
  athleteId?: string;
}

export const {
  pick: pickActivityMetrics,
  parse: parseActivityMetrics,
  serialize: serializeActivityMetrics,
} = metricsCodec<ActivityMetrics>({
  sport: (value) => (typeof value === "string" && value !== "" ? value : undefined),
  movingTimeS: finiteNumber,
  elapsedTimeS: finiteNumber,
  distanceM: finiteNumber,
  elevationGainM: finiteNumber,
  avgHr: finiteNumber,
  maxHr: finiteNumber,
  avgSpeedMs: finiteNumber,
  trainingLoad: finiteNumber,
  intensityPct: finiteNumber,
  avgWatts: finiteNumber,
  normWatts: finiteNumber,
  athleteId: trimmedText,
});
