import type { DatedWeight } from "@/db/tables/weightEntries";

/** From the first to the last one in kg; null when there are no two. */
export function weightChange(weights: readonly DatedWeight[]): number | null {
  const [oldest] = weights;
  const newest = weights.at(-1);
  return oldest && newest && oldest !== newest ? newest.weight_kg - oldest.weight_kg : null;
}
