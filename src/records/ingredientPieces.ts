import { isFiniteNumber, roundWhole } from "@/values/numbers";

/** The number of pieces, a whole number from 1. */
export function ingredientPieces({ pieces }: { pieces?: number | null }): number {
  return isFiniteNumber(pieces) ? Math.max(1, roundWhole(pieces)) : 1;
}
