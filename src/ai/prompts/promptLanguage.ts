import type { Language } from "@/i18n/i18n";

/** The language in which an AI writes to a user of the interface in that language. */
export function promptLanguage(interfaceLanguage: string): Language {
  return interfaceLanguage.toLowerCase().startsWith("pl") ? "pl" : "en";
}

/** As the prompts call it, which are in English themselves. */
export const LANGUAGE_NAMES: Record<Language, string> = { en: "English", pl: "Polish" };
