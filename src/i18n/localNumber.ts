import i18next from "i18next";
import { toLocale } from "@/values/dates";
import { numberFormat } from "@/values/numbers";

/** A number, alone or with its unit, as the language of the interface writes it: "7,4 g" in Polish. */
export function localNumber(number: number | string, language = i18next.language): string {
  const text = String(number);
  return language === "pl" ? text.replace(".", ",") : text;
}

/** With its thousands in groups: "1,234" in English. */
export function groupedNumber(number: number): string {
  return numberFormat(toLocale(i18next.language)).format(number);
}

/**
 * What was typed or pasted into a field for an amount, with a decimal point and without blanks and
 * unit; null for what is none, such as "1½", "-5", or "0.5 kg" where grams are asked for.
 */
export function plainNumber(text: string): string | null {
  const number = text.replace(/\s/g, "").replace(/(\d)(kcal|[g%])$/i, "$1");
  // In English a comma is taken for a decimal point until three digits follow it.
  const hasGroups = i18next.language === "en" && /^[1-9]\d{0,2}(,\d{3})+(\.\d+)?$/.test(number);
  const plain = hasGroups ? number.replaceAll(",", "") : number.replace(",", ".");
  return /^\d*(\.\d*)?$/.test(plain) ? plain : null;
}
