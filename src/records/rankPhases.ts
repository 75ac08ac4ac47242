import type { DeficitPhaseRow } from "./rows.types";

/** With it begins the id of a phase that the app opened by itself, from the profile's deficit. */
export const SEEDED_PHASE_PREFIX = "seeded-";

type Phase = Pick<DeficitPhaseRow, "id" | "start_date">;

/**
 * The one that counts comes first. Phases overlap only when they come from different devices; then
 * the last to start counts. A seeded one gives way to all others, and of two such the later one: on
 * a second phone it started beside a cut that the phone had not heard of yet.
 */
export function rankPhases<Ranked extends Phase>(phases: readonly Ranked[]): Ranked[] {
  return [...phases].sort(comparePhases);
}

function comparePhases(one: Phase, other: Phase): number {
  const areSeeded = isSeeded(one);
  if (areSeeded !== isSeeded(other)) return areSeeded ? 1 : -1;
  if (one.start_date === other.start_date) return one.id < other.id ? -1 : 1;
  const startsEarlier = one.start_date < other.start_date;
  return startsEarlier === areSeeded ? -1 : 1;
}

function isSeeded({ id }: Phase): boolean {
  return id.startsWith(SEEDED_PHASE_PREFIX);
}
