import type { SqlValue } from "@/platform/database/database.types";

const LARGEST = Number.MAX_SAFE_INTEGER;

/**
 * The number itself or, for one that no food has, the largest that a record takes. A link that anybody
 * wrote can lead to such numbers: a crumb with the energy of a meal has an immense one in 100 g. With
 * them the sums would not stay finite, and no backup could be restored.
 */
export function withinLimits(value: SqlValue): SqlValue {
  return typeof value === "number" ? Math.max(-LARGEST, Math.min(value, LARGEST)) : value;
}
