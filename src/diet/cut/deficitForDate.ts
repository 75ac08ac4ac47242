import { rankPhases } from "@/records/rankPhases";
import type { DeficitPhaseRow } from "@/records/rows.types";

export type DeficitPhase = Pick<
  DeficitPhaseRow,
  "id" | "cut_id" | "kind" | "reason" | "start_date" | "end_date" | "kcal"
>;

/** The kcal that a cut takes off the day's target. */
export function deficitForDate(phases: readonly DeficitPhase[], date: string): number {
  const phase = phaseOfDate(phases, date);
  return (phase?.kind === "deficit" && phase.kcal) || 0;
}

export function phaseOfDate(phases: readonly DeficitPhase[], date: string): DeficitPhase | null {
  const [phase] = rankPhases(phases.filter((candidate) => coversDate(candidate, date)));
  return phase ?? null;
}

/** The end date is the first day that no longer belongs to the phase. */
function coversDate({ start_date, end_date }: DeficitPhase, date: string): boolean {
  return start_date <= date && (end_date === null || date < end_date);
}
