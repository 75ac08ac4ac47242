import { useTranslation } from "react-i18next";
import { toLocale } from "@/values/dates";
import { formatNumber } from "./formatNumber";
import { formatSigned } from "./formatSigned";

/** Numbers as the language of the interface writes them; `signed` is for differences. */
export function useNumberFormats() {
  const locale = toLocale(useTranslation().i18n.language);
  return {
    plain: (value: number, decimals?: number) => formatNumber(value, locale, decimals),
    signed: (value: number, decimals?: number) => formatSigned(value, locale, decimals),
  };
}
