import { INTERNAL_SEED_UPDATED_AT } from "@/db/tables/reminders";

/**
 * The server's clock as text for a time of the device's; with the offset negated, the other way round.
 * The time of what the app itself has added is the same on every clock.
 */
export function applyOffset(time: string, clockOffsetMs: number): string {
  const timeMs = Date.parse(time);
  if (clockOffsetMs === 0 || Number.isNaN(timeMs) || time === INTERNAL_SEED_UPDATED_AT) return time;
  return new Date(timeMs + clockOffsetMs).toISOString();
}

export interface Answer {
  /** What the server's clock said while it answered; NaN when that is unknown. */
  serverMs: number;
  sentMs: number;
  receivedMs: number;
}

/**
 * By how much the server's clock is ahead. The old figure stays while it is possible: a slow reply
 * measures badly, and with each small change the rows of other phones would look new.
 */
export function measureClockOffset(
  { serverMs, sentMs, receivedMs }: Answer,
  oldOffsetMs: number,
): number {
  const isPossible = oldOffsetMs >= serverMs - receivedMs && oldOffsetMs <= serverMs - sentMs;
  if (Number.isNaN(serverMs) || isPossible) return oldOffsetMs;
  return serverMs - Math.round((sentMs + receivedMs) / 2);
}

/**
 * What the device's clock said when its stopwatch was started. It stays the same until the clock is
 * set, the device sleeps or the app starts anew.
 */
export function readClockStart(): number {
  return Date.now() - performance.now();
}

/** Small corrections, which phones make all the time, don't count. */
export function isClockUntouched(clockStartMs: number): boolean {
  return Math.abs(readClockStart() - clockStartMs) < 1000;
}
