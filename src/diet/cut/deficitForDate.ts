import type { DeficitPhaseRow } from "@/records/rows.types";

export type DeficitPhase = Pick<
  DeficitPhaseRow,
  "cut_id" | "kind" | "reason" | "start_date" | "end_date" | "kcal"
>;

/** The kcal that a cut takes off the day's target. */
export function deficitForDate(phases: readonly DeficitPhase[], date: string): number {
  const phase = phaseOfDate(phases, date);
  return (phase?.kind === "deficit" && phase.kcal) || 0;
}

/** Phases overlap only when they come from different devices; then the later one counts. */
export function phaseOfDate(phases: readonly DeficitPhase[], date: string): DeficitPhase | null {
  return latestPhase(phases.filter((phase) => coversDate(phase, date)));
}

/** The end date is the first day that no longer belongs to the phase. */
function coversDate({ start_date, end_date }: DeficitPhase, date: string): boolean {
  return start_date <= date && (end_date === null || date < end_date);
}

/** The phase that started last; the first such phase of the list. */
export function latestPhase(phases: readonly DeficitPhase[]): DeficitPhase | null {
  return phases.reduce<DeficitPhase | null>(
    (last, phase) => (last && last.start_date >= phase.start_date ? last : phase),
    null,
  );
}
