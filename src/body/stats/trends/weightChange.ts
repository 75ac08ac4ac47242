import type { WeightEntryRow } from "@/records/rows.types";

export type Weighing = Pick<WeightEntryRow, "date" | "weight_kg">;

/** From the first to the last one in kg; null when there are no two. */
export function weightChange(weights: readonly Weighing[]): number | null {
  const [oldest] = weights;
  const newest = weights.at(-1);
  return oldest && newest && oldest !== newest ? newest.weight_kg - oldest.weight_kg : null;
}
