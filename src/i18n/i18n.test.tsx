import { act, render, screen } from "@testing-library/react-native";
import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { setLanguageCodes } from "@/platform/locales.memory";
import {
  changeLanguage,
  emitLanguageChanged,
  i18n,
  mergeTexts,
  resolveDeviceLanguage,
  type Texts,
} from "./i18n";
import { PluralRules } from "./PluralRules";

const StandardPluralRules = Intl.PluralRules;

beforeAll(() => {
  // As on the phone, whose engine has none.
  Object.assign(Intl, { PluralRules });
  // Texts of its own, so that the wording of the app can change freely.
  mergeTexts("en", {
    test: {
      days_one: "{{count}} day",
      days_other: "{{count}} days",
      days_zero: "none",
      onlyEnglish: "English",
      hello: "Hello {{name}}!",
    },
  });
  mergeTexts("pl", {
    test: {
      days_one: "{{count}} dzień",
      days_few: "{{count}} dni (few)",
      days_many: "{{count}} dni (many)",
      days_other: "{{count}} dnia",
      days_zero: "wcale",
      portion: "z {{g}} g",
      portion_ze: "ze {{g}} g",
    },
  });
});

const text = (key: string, values: Record<string, unknown> = {}) =>
  i18n.t(key as "common.save", values);

test.each([
  ["pl", "test.days", { count: 0 }, "wcale"],
  ["pl", "test.days", { count: 1 }, "1 dzień"],
  ["pl", "test.days", { count: 2 }, "2 dni (few)"],
  ["pl", "test.days", { count: 5 }, "5 dni (many)"],
  ["pl", "test.days", { count: 22 }, "22 dni (few)"],
  ["pl", "test.days", { count: 112 }, "112 dni (many)"],
  ["pl", "test.days", { count: 1.5 }, "1,5 dnia"],
  ["en", "test.days", { count: 1.5 }, "1.5 days"],
  ["en", "test.days", { count: 0 }, "none"],
  ["en", "test.days", { count: 22 }, "22 days"],
  ["pl", "test.portion", { g: 150, context: "ze" }, "ze 150 g"],
  ["pl", "test.portion", { g: 99, context: undefined }, "z 99 g"],
  ["pl", "test.onlyEnglish", {}, "English"],
  ["en", "test.none", { defaultValue: "Base: {{x}}" }, "Base: {{x}}"],
  // Values are what people typed: they come out as they are.
  [
    "en",
    "test.hello",
    { name: "<b> & {{name}} $& $t(common.save)" },
    "Hello <b> & {{name}} $& $t(common.save)!",
  ],
] as const)("in %s, %s with %j reads %j", async (language, key, values, expected) => {
  await changeLanguage(language);
  expect(text(key, values)).toBe(expected);
});

test.each(["en", "pl"])("the plural rules for %s are the standard ones", (language) => {
  const standard = new StandardPluralRules(language);
  const ours = new PluralRules(language);
  for (const count of [...Array(250).keys(), 1002, 1012, -1, -3, 0.5, 2.5, 12.25]) {
    expect([count, ours.select(count)]).toEqual([count, standard.select(count)]);
  }
});

test.each([
  [["pl"], "pl"],
  [["de", "pl"], "en"],
  [[null, "pl"], "en"],
  [[], "en"],
])("a device that prefers %j starts in %s", (codes, expected) => {
  setLanguageCodes(...codes);
  expect(resolveDeviceLanguage()).toBe(expected);
});

test("newer texts show on an open screen once everyone is told", async () => {
  await changeLanguage("pl");
  render(<Save />);
  act(() => {
    mergeTexts("pl", { common: { save: "Zachowaj" } });
    emitLanguageChanged();
  });
  expect(screen.getByText("Zachowaj")).toBeTruthy();
  expect(text("common.cancel")).toBe("Anuluj");
});

function Save() {
  return <Text>{useTranslation().t("common.save")}</Text>;
}

test("newer texts never break the lists and groups that screens read", async () => {
  const notes = (texts: Texts) => {
    mergeTexts("en", texts);
    return i18n.t("whatsNew.entries", { lng: "en", returnObjects: true });
  };
  const entries = [{ version: "9.0.0", items: ["Faster"] }];
  expect(notes({ whatsNew: { entries } })).toEqual(entries);
  expect(notes({ whatsNew: { entries: [{ version: "9.1.0" }] } })).toEqual(entries);
  expect(notes({ whatsNew: "New" })).toEqual(entries);

  mergeTexts("en", { stats: { weekdayAbbr: ["Sun"] }, common: { save: { now: "Save now" } } });
  const weekdays = i18n.t("stats.weekdayAbbr", { lng: "en", returnObjects: true });
  expect(weekdays.slice(0, 2)).toEqual(["Sun", "Mo"]);
  expect(i18n.t("common.save", { lng: "en" })).toBe("Save");
});
