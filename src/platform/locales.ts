import { getLocales } from "expo-localization";
import type { Locales } from "./locales.types";

export const locales: Locales = {
  languageCodes: () => getLocales().map((locale) => locale.languageCode),
};
