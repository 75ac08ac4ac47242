import { roundTo } from "@/values/numbers";

/** Written as the locale does, with exactly so many decimals and a real minus sign. */
export function formatNumber(value: number, locale: string, decimals = 0): string {
  return getFormat(locale, decimals).format(roundTo(value, decimals)).replace("-", "−");
}

/** The two stay together on one line. */
export function withUnit(amount: string, unit: string): string {
  return `${amount}\u00a0${unit}`;
}

const formats = new Map<string, Intl.NumberFormat>();

/** To make one takes the phone longer than to write a whole screen of numbers with it. */
function getFormat(locale: string, decimals: number): Intl.NumberFormat {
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
