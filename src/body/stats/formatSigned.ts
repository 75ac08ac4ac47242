import { roundTo } from "@/values/numbers";

/** "+350", "−0.20": what rounds to 0 has no sign. */
export function formatSigned(value: number, locale: string, decimals = 0): string {
  const rounded = roundTo(value, decimals);
  const sign = rounded > 0 ? "+" : rounded < 0 ? "−" : "";
  const amount = Math.abs(rounded).toLocaleString(locale, {
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  });
  return `${sign}${amount}`;
}
