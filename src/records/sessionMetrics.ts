import { finiteNumber, metricsCodec, trimmedText } from "./metricsCodec";

/** What is known of a planned training session. */
export interface SessionMetrics {
  /** The workout; the lines of its energy estimate may stand at the end. */
  description?: string;
  plannedTimeS?: number;
  plannedLoad?: number;
  plannedIntensityPct?: number;
  /** The training platform's name for the sport, such as "Run" or "WeightTraining". */
  sport?: string;
  /** The activity of the training platform that fulfilled the session. */
  pairedActivityId?: string;
  /** The user marked the session done. Sessions are searched for by the stored text of this key. */
  manualDone?: true;
  /** The training platform's structured workout, kept as it is. */
  steps?: unknown[];
  estKcalOverride?: number;
  estCarbPctOverride?: number;
}

export const {
  pick: pickSessionMetrics,
  parse: parseSessionMetrics,
  serialize: serializeSessionMetrics,
} = metricsCodec<SessionMetrics>({
  description: trimmedText,
  plannedTimeS: finiteNumber,
  plannedLoad: finiteNumber,
  plannedIntensityPct: finiteNumber,
  sport: trimmedText,
  pairedActivityId: trimmedText,
  manualDone: (value) => (value === true ? true : undefined),
  steps: (value) => (Array.isArray(value) && value.length > 0 ? value : undefined),
  estKcalOverride: finiteNumber,
  estCarbPctOverride: finiteNumber,
});
