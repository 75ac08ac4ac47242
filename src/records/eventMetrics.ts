import { finiteNumber, metricsCodec, trimmedText } from "./metricsCodec";

/** What the training platform tells of a race. */
export interface EventMetrics {
  description?: string;
  plannedTimeS?: number;
}

export const {
  pick: pickEventMetrics,
  parse: parseEventMetrics,
  serialize: serializeEventMetrics,
} = metricsCodec<EventMetrics>({
  description: trimmedText,
  plannedTimeS: finiteNumber,
});
