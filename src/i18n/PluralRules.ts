/** The plural forms of the app's languages, by the rules of the Unicode CLDR. */
export class PluralRules {
  private readonly language: "en" | "pl";

  constructor(locale?: string | string[]) {
    this.language = [locale].flat()[0]?.startsWith("pl") ? "pl" : "en";
  }

  select(count: number): Intl.LDMLPluralRule {
    const n = Math.abs(count);
    if (n === 1) return "one";
    if (this.language === "en" || !Number.isInteger(n)) return "other";
    const isFew = n % 10 >= 2 && n % 10 <= 4 && !(n % 100 >= 12 && n % 100 <= 14);
    return isFew ? "few" : "many";
  }

  resolvedOptions() {
    const pluralCategories: Intl.LDMLPluralRule[] =
      this.language === "pl" ? ["one", "few", "many", "other"] : ["one", "other"];
    return { locale: this.language, pluralCategories };
  }
}

// The JavaScript engine of the phone has none of its own.
if (!Intl.PluralRules) Object.assign(Intl, { PluralRules });
