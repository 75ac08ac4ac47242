import "./PluralRules";
import i18next, { type FormatterModule, type ParseKeys } from "i18next";
import { initReactI18next } from "react-i18next";
import { locales } from "@/platform/locales";
import { en } from "./en/en";
import { localNumber } from "./localNumber";
import { pl } from "./pl/pl";

export const SUPPORTED_LANGUAGES = ["en", "pl"] as const;
export type Language = (typeof SUPPORTED_LANGUAGES)[number];

export const LANGUAGE_LABELS = {
  en: "profile.languageEnglish",
  pl: "profile.languagePolish",
} as const satisfies Record<Language, ParseKeys>;

/** The shared translation service. Screens use `useTranslation()`, all other code `i18n.t`. */
export const i18n = i18next;

/** For the numbers in texts. */
const numberFormatter: FormatterModule = {
  type: "formatter",
  init: () => {},
  add: () => {},
  addCached: () => {},
  format: (value, _, language) =>
    typeof value === "number" ? localNumber(value, language) : value,
};

i18n
  .use(numberFormatter)
  .use(initReactI18next)
  .init({
    resources: { en: { translation: en }, pl: { translation: pl } },
    lng: "en",
    fallbackLng: "en",
    supportedLngs: SUPPORTED_LANGUAGES,
    nsSeparator: false,
    returnEmptyString: false,
    interpolation: { escapeValue: false, alwaysFormat: true },
    react: { useSuspense: false },
  });

export function activeLanguage(): Language {
  return supported(i18n.language);
}

/** The language that the device prefers, or English where the app doesn't speak it. */
export function resolveDeviceLanguage(): Language {
  return supported(locales.languageCodes()[0]);
}

/** Settles when the new language is active and everyone has been told. */
export async function changeLanguage(language: Language): Promise<void> {
  await i18n.changeLanguage(language);
}

export interface Texts {
  [key: string]: string | Texts | readonly (string | Texts)[];
}

/**
 * Puts newer texts over those of one language; what they don't mention stays. Open screens show
 * them after `emitLanguageChanged`.
 */
export function mergeTexts(language: Language, texts: Texts) {
  const table = i18n.getResourceBundle(language, "translation");
  i18n.addResourceBundle(language, "translation", merged(table, texts), false, true);
}

/** Makes open screens, and whoever else listens, read their texts again. */
export function emitLanguageChanged() {
  i18n.emit("languageChanged", i18n.language);
}

function supported(code: string | null | undefined): Language {
  return SUPPORTED_LANGUAGES.find((language) => language === code) ?? "en";
}

type Node = Texts[string];

function merged(current: Node | undefined, newer: Node): Node {
  if (current === undefined) return newer;
  // Screens read a text, a group or a list where the table has one: none takes another's place.
  if (typeof current === "string" || typeof newer === "string") {
    return typeof current === typeof newer ? newer : current;
  }
  // Two lists of release notes merged by position would mix up their versions.
  if (isReleaseNotes(current)) return isReleaseNotes(newer) ? newer : current;

  const result = (Array.isArray(current) ? [...current] : { ...current }) as Texts;
  for (const [key, value] of Object.entries(newer)) {
    result[key] = merged(Object.hasOwn(result, key) ? result[key] : undefined, value);
  }
  return result;
}

function isReleaseNotes(list: Node): boolean {
  return (
    Array.isArray(list) &&
    list.every(
      (entry) =>
        typeof entry === "object" &&
        typeof entry.version === "string" &&
        Array.isArray(entry.items) &&
        entry.items.every((item: unknown) => typeof item === "string"),
    )
  );
}
