export interface Locales {
  /** The languages that the device prefers, best first, as codes like "pl"; null for one without a code. */
  languageCodes(): (string | null)[];
}
