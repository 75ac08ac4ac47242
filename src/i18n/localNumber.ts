import i18next from "i18next";

/** A number, alone or with its unit, as the language of the interface writes it: "7,4 g" in Polish. */
export function localNumber(number: number | string, language = i18next.language): string {
  const text = String(number);
  return language === "pl" ? text.replace(".", ",") : text;
}
