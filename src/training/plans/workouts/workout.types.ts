/** A run of one stage, or of several stages that are repeated in their order. */
export type WorkoutBlock =
  | { kind: "stage"; stage: WorkoutStage }
  | { kind: "repeat"; count: number; stages: WorkoutStage[] };

export interface WorkoutStage {
  name: string;
  /** Its length as it is written, such as "10m" or "0.4km". */
  amount: string;
  /** Null for a distance. */
  durationSec: number | null;
  /** Null for a duration. */
  distanceKm: number | null;
  intensity: WorkoutIntensity;
}

/** A zone of the heart rate or a pace, with the text that stands for it. */
export type WorkoutIntensity =
  { type: "hr"; value: string; zoneLo: number; zoneHi: number } | { type: "pace"; value: string };

/** A line of a workout's text and its number, from 1. */
export interface WorkoutLine {
  number: number;
  text: string;
}
