import type { DeficitPhaseRow } from "./rows.types";

/** With it begins the id of a phase that the app opened by itself, from the profile's deficit. */
export const SEEDED_PHASE_PREFIX = "seeded-";

type Phase = Pick<DeficitPhaseRow, "id" | "start_date">;

/**
 * The one that counts comes first. Phases overlap only when they come from different devices; then
 * the last to start counts. A seeded one gives way to all others: on a second phone it started beside
 * a cut that the phone had not heard of yet.
 */
export function rankPhases<Ranked extends Phase>(phases: readonly Ranked[]): Ranked[] {
  return [...phases].sort((one, other) => (comesFirst(one, other) ? -1 : 1));
}

function comesFirst(one: Phase, other: Phase): boolean {
  if (isSeeded(one) !== isSeeded(other)) return isSeeded(other);
  if (one.start_date === other.start_date) return one.id < other.id;
  // Of two seeded ones the later gives way: it is that of the second phone.
  if (isSeeded(one)) return one.start_date < other.start_date;
  return one.start_date > other.start_date;
}

function isSeeded({ id }: Phase): boolean {
  return id.startsWith(SEEDED_PHASE_PREFIX);
}
