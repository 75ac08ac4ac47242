import { fmt1, isFiniteNumber, roundWhole, twoDigits, UNKNOWN } from "@/values/numbers";

type Value = number | null | undefined;

/** "1:02:05", or "1:05" below an hour. */
export function formatDuration(seconds: Value): string {
  return isFiniteNumber(seconds) && seconds >= 0 ? clockText(seconds) : UNKNOWN;
}

export function formatDistance(metres: Value): string {
  if (!isFiniteNumber(metres)) return UNKNOWN;
  return metres < 1000 ? `${roundWhole(metres)} m` : formatKilometres(metres);
}

export function formatKilometres(metres: number): string {
  return `${oneDecimal(metres / 1000)} km`;
}

export function formatPace(metresPerSecond: Value): string {
  if (!isFiniteNumber(metresPerSecond) || metresPerSecond <= 0) return UNKNOWN;
  const secondsPerKm = roundWhole(1000 / metresPerSecond);
  return `${Math.floor(secondsPerKm / 60)}:${twoDigits(secondsPerKm % 60)} /km`;
}

export function formatSpeed(metresPerSecond: Value): string {
  return isFiniteNumber(metresPerSecond) ? `${oneDecimal(metresPerSecond * 3.6)} km/h` : UNKNOWN;
}

/** The intensity factor, which is 1.00 at threshold. */
export function formatIF(intensityPct: Value): string {
  return isFiniteNumber(intensityPct) ? (roundWhole(intensityPct) / 100).toFixed(2) : UNKNOWN;
}

function clockText(exactSeconds: number): string {
  const seconds = roundWhole(exactSeconds);
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  const start = hours > 0 ? `${hours}:${twoDigits(minutes)}` : String(minutes);
  return `${start}:${twoDigits(seconds % 60)}`;
}

// Rounded before it is written: on its own, `toFixed` would take 1.15 for slightly less than that.
function oneDecimal(number: number): string {
  return fmt1(number).toFixed(1);
}
