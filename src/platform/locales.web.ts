import type { Locales } from "./locales.types";

/** The library also works out how each language writes numbers, which holds up the start. */
export const locales: Locales = {
  languageCodes: () => navigator.languages.map((tag) => tag.split("-")[0] ?? null),
};
