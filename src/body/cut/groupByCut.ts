import type { DeficitPhaseRow } from "@/records/rows.types";

/** The cuts with the newest one first, and so the phases within each. They come in by their start. */
export function groupByCut(phases: readonly DeficitPhaseRow[]): DeficitPhaseRow[][] {
  const cuts = new Map<string, DeficitPhaseRow[]>();
  for (const phase of phases) {
    const cut = cuts.get(phase.cut_id);
    if (cut) cut.unshift(phase);
    else cuts.set(phase.cut_id, [phase]);
  }
  return [...cuts.values()].reverse();
}
