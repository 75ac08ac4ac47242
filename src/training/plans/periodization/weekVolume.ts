import type { PhaseName } from "./weekPhase";

/**
 * The hours that a week should carry. `previousHours` is what the week before carried, scaled to a
 * full week; a building week goes at most a tenth beyond it.
 */
export function volumeTarget(
  phase: PhaseName,
  hoursPerWeek: number,
  previousHours: number | null,
  weekInBlock = 1,
): number {
  const grows = phase === "build" && weekInBlock > 1 && previousHours !== null;
  return roundHours(
    grows
      ? Math.min(hoursPerWeek, previousHours * WEEKLY_GROWTH)
      : hoursPerWeek * firstShare(phase, weekInBlock),
  );
}

/** The same in percent of a normal week, for plans without hours. */
export function volumeTargetPercent(phase: PhaseName, weekInBlock = 1): number {
  const growth = phase === "build" ? WEEKLY_GROWTH ** (Math.max(1, weekInBlock) - 1) : 1;
  return Math.round(Math.min(100, 100 * firstShare(phase, weekInBlock) * growth));
}

/** To one decimal, halves up, also where the exact half cannot be stored. */
export function roundHours(hours: number): number {
  return Math.round((hours + 1e-9) * 10) / 10;
}

const WEEKLY_GROWTH = 1.1;

function firstShare(phase: PhaseName, weekInBlock: number): number {
  return phase === "taper" && weekInBlock <= 1 ? 0.7 : SHARES[phase];
}

const SHARES: Record<PhaseName, number> = {
  build: 0.85,
  easy: 0.6,
  taper: 0.5,
  event: 0.5,
  recovery: 0.4,
};
