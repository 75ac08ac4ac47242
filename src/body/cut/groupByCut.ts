import type { DeficitPhaseRow } from "@/records/rows.types";

/** The newest cut first, and in each its newest phase, out of phases in the order of their start. */
export function groupByCut(phases: readonly DeficitPhaseRow[]): DeficitPhaseRow[][] {
  const cuts = new Map<string, DeficitPhaseRow[]>();
  for (const phase of phases) {
    const cut = cuts.get(phase.cut_id);
    if (cut) cut.unshift(phase);
    else cuts.set(phase.cut_id, [phase]);
  }
  return [...cuts.values()].reverse();
}
