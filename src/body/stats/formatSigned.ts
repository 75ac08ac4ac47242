import { roundTo } from "@/values/numbers";
import { formatNumber } from "./formatNumber";

/** "+350", "−0.20": what rounds to 0 has no sign. */
export function formatSigned(value: number, locale: string, decimals = 0): string {
  const rounded = roundTo(value, decimals);
  const sign = rounded > 0 ? "+" : rounded < 0 ? "−" : "";
  return `${sign}${formatNumber(Math.abs(rounded), locale, decimals)}`;
}
