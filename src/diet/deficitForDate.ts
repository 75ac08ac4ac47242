import type { DeficitPhaseRow } from "@/db/rows.types";

export type DeficitPhase = Pick<
  DeficitPhaseRow,
  "cut_id" | "kind" | "reason" | "start_date" | "end_date" | "kcal"
>;

/** The kcal that a cut takes off the day's target. */
export function deficitForDate(phases: readonly DeficitPhase[], date: string): number {
  const phase = phases.find((phase) => phase.kind === "deficit" && coversDate(phase, date));
  return phase?.kcal ?? 0;
}

/** The end date is the first day that no longer belongs to the phase. */
export function coversDate({ start_date, end_date }: DeficitPhase, date: string): boolean {
  return start_date <= date && (end_date === null || date < end_date);
}
