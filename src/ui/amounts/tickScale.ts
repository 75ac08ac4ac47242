/**
 * A scale on which every gap between two neighbouring ticks is equally wide, whatever it spans. A
 * fraction is a place on it, from 0 at the first tick to 1 at the last.
 */

export function fractionFromValue(ticks: readonly number[], value: number): number {
  const clamped = clampToTicks(ticks, value);
  const upper = ticks.findIndex((tick, index) => index > 0 && tick >= clamped);
  if (upper === -1) return 1;
  const from = ticks[upper - 1] as number;
  const to = ticks[upper] as number;
  const part = from === to ? 0 : (clamped - from) / (to - from);
  return (upper - 1 + part) / (ticks.length - 1);
}

/** The nearest multiple of the step that lies within the ticks. */
export function valueFromFraction(
  ticks: readonly number[],
  fraction: number,
  step: number,
): number {
  const gaps = ticks.length - 1;
  const place = Math.min(Math.max(fraction, 0), 1) * gaps;
  const gap = Math.min(gaps - 1, Math.floor(place));
  const from = ticks[gap] as number;
  const to = ticks[gap + 1] as number;
  return clampToTicks(ticks, nearestMultiple(from + (place - gap) * (to - from), step));
}

export function nearestMultiple(value: number, step: number): number {
  // Fifteen digits drop the trace that fractions leave: 3 × 0.1 is 0.30000000000000004.
  return Number((Math.round(value / step) * step).toPrecision(15));
}

export function clampToTicks(ticks: readonly number[], value: number): number {
  return Math.min(Math.max(value, ticks[0] as number), ticks.at(-1) as number);
}
