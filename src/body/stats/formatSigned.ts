import { roundTo } from "@/values/numbers";
import { formatNumber } from "./formatNumber";

/** "+350", "−0.20": what rounds to 0 has no sign. */
export function formatSigned(value: number, locale: string, decimals = 0): string {
  const sign = roundTo(value, decimals) > 0 ? "+" : "";
  return `${sign}${formatNumber(value, locale, decimals)}`;
}
