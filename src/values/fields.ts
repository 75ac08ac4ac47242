import { isFiniteNumber } from "./numbers";
import { isObject } from "./parseObject";

/**
 * What comes from outside, field by field. A field that is not as expected counts as missing, which is
 * null.
 */
export type Fields = Record<string, unknown>;

/** The records of a list; none when it is no list. */
export function readRecords(value: unknown): Fields[] {
  return Array.isArray(value) ? value.filter(isObject) : [];
}

export function readRecord(value: unknown): Fields {
  return isObject(value) ? value : {};
}

export function numberOrNull(value: unknown): number | null {
  return isFiniteNumber(value) ? value : null;
}

/** A text as it was sent, unless it is blank. */
export function textOrNull(value: unknown): string | null {
  return typeof value === "string" && value.trim() !== "" ? value : null;
}

export function idOrNull(value: unknown): string | null {
  return isFiniteNumber(value) ? String(value) : textOrNull(value);
}

/** The day of a local time. */
export function dayOrNull(value: unknown): string | null {
  return textOrNull(value)?.slice(0, 10) ?? null;
}

export function isTextOrNull(value: unknown): value is string | null {
  return value === null || typeof value === "string";
}
