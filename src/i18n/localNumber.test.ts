import { changeLanguage, type Language } from "./i18n";
import { groupedNumber, localNumber } from "./localNumber";

test.each<[Language, string, string]>([
  ["en", "12,345.5", "7.4 g"],
  ["pl", "12\u00a0345,5", "7,4 g"],
])("in %s numbers are %j and %j, whatever the phone speaks", async (language, grouped, short) => {
  await changeLanguage(language);
  expect([groupedNumber(12_345.5), localNumber("7.4 g")]).toEqual([grouped, short]);
});
