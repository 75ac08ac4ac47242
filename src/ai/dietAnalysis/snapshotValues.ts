import { cutText } from "@/values/cutText";
import { fmt1, isFiniteNumber, roundWhole } from "@/values/numbers";

/** How the snapshot for the AI writes what is not known. */
export const NOT_AVAILABLE = "n/a";

export function whole(value: number | null): string {
  return isFiniteNumber(value) ? String(roundWhole(value)) : NOT_AVAILABLE;
}

/** Unlike everywhere else, a half goes away from 0 (−0.25 gives −0.3). */
export function oneDecimal(value: number | null): string {
  if (!isFiniteNumber(value)) return NOT_AVAILABLE;
  return (Math.sign(value) * fmt1(Math.abs(value))).toFixed(1);
}

const MAX_NAME_LENGTH = 40;

export function shortName(name: string): string {
  const text = onOneLine(name);
  if (text.length <= MAX_NAME_LENGTH) return text;
  return `${cutText(text, MAX_NAME_LENGTH - 1)}…`;
}

export function onOneLine(text: string): string {
  return text.replace(/\s+/g, " ").trim();
}

export function joinOrNone(parts: readonly string[]): string {
  return parts.join(" | ") || NOT_AVAILABLE;
}
