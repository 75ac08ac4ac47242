/** A race in the calendar of intervals.icu. */
export interface IntervalsRace {
  id: string;
  name: string;
  date: string;
  priority: "A" | "B" | "C";
  /** The platform's name for it, such as "Ride". */
  sport: string | null;
  distanceM: number | null;
  description: string | null;
  plannedTimeS: number | null;
}

/** A planned workout in the calendar of intervals.icu. */
export interface IntervalsPlannedSession {
  id: string;
  name: string;
  date: string;
  /** The platform's name for it, such as "Ride". */
  sport: string | null;
  description: string | null;
  plannedTimeS: number | null;
  plannedLoad: number | null;
  plannedIntensityPct: number | null;
  /** The structured workout, kept as the platform sends it. */
  steps: unknown[] | null;
  /** The activity that fulfilled the workout. */
  pairedActivityId: string | null;
  /** The id that an app gave the workout when it wrote it. */
  externalId?: string | null;
}
