import type { Locales } from "./locales.types";

let codes: (string | null)[] = ["en"];

export const locales: Locales = { languageCodes: () => codes };

export function setLanguageCodes(...next: (string | null)[]) {
  codes = next;
}
