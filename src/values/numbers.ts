/** Stands for what is not known. */
export const UNKNOWN = "—";

export function isFiniteNumber(value: unknown): value is number {
  return typeof value === "number" && Number.isFinite(value);
}

/** For the energy, the weight and the like that come from outside. Sums of them stay finite. */
export function isAmount(value: unknown): value is number {
  return typeof value === "number" && value >= 0 && value <= Number.MAX_SAFE_INTEGER;
}

/** The nearest whole number; a half goes up (−2.5 gives −2). */
export function roundWhole(x: number): number {
  return withoutNegativeZero(Math.round(x));
}

/** The same for what may be unknown. */
export function wholeOrNull(x: number | null): number | null {
  return x === null ? null : roundWhole(x);
}

export function sum(values: readonly number[]): number {
  return values.reduce((total, value) => total + value, 0);
}

/** Rounded to one decimal; 0 for whatever is not a finite number. */
export function fmt1(x: unknown): number {
  return isFiniteNumber(x) ? withoutNegativeZero(Math.round(x * 10) / 10) : 0;
}

/**
 * Energy or grams as a whole number. They are stored with one decimal, so a food that is about to be
 * logged shows what it will show then, and the traces of a sum don't decide which way a half goes.
 */
export function roundAmount(x: number): number {
  return roundWhole(fmt1(x));
}

export function roundTo(x: number, decimals = 0): number {
  const power = 10 ** decimals;
  // The epsilon lifts values such as 1.005, which are stored just below the half.
  return withoutNegativeZero(Math.round((x + Number.EPSILON) * power) / power);
}

/** Takes away the traces of a calculation, such as 33.300000000000004. */
export function roundClean(x: number): number {
  return isFiniteNumber(x) ? roundWhole(x * 1_000_000) / 1_000_000 : 0;
}

/** The number at the start of what was typed, 0 without one. */
export function readAmount(text: string | number): number {
  return readNumber(text) ?? 0;
}

/** The number at the start of what was typed, null without one. */
export function readNumber(text: string | number): number | null {
  const number = Number.parseFloat(String(text));
  return isFiniteNumber(number) ? number : null;
}

export function twoDigits(x: number): string {
  return String(x).padStart(2, "0");
}

const formats = new Map<string, Intl.NumberFormat>();

/** Writes exactly so many decimals, or by itself up to three. */
export function numberFormat(locale: string, decimals?: number): Intl.NumberFormat {
  // To make one takes the phone longer than to write a whole screen of numbers with it.
  const key = `${locale} ${decimals}`;
  const known = formats.get(key);
  if (known) return known;
  const format = new Intl.NumberFormat(locale, {
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  });
  formats.set(key, format);
  return format;
}

interface StepLimits {
  min: number;
  max?: number;
  decimals?: number;
}

export function stepValue(
  value: number,
  step: number,
  { min, max = Number.POSITIVE_INFINITY, decimals = 0 }: StepLimits,
): number {
  return Math.min(max, Math.max(min, roundTo(value + step, decimals)));
}

/** −0 would be shown as "-0" and differ from 0 in comparisons of records. */
function withoutNegativeZero(x: number): number {
  return x + 0;
}
