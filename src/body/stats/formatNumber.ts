import { numberFormat, roundTo } from "@/values/numbers";

/** Written as the locale does, with exactly so many decimals and a real minus sign. */
export function formatNumber(value: number, locale: string, decimals = 0): string {
  return numberFormat(locale, decimals).format(roundTo(value, decimals)).replace("-", "−");
}

/** The two stay together on one line. */
export function withUnit(amount: string, unit: string): string {
  return `${amount}\u00a0${unit}`;
}
