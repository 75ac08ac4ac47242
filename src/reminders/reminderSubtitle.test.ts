import { i18n } from "@/i18n/i18n";
import type { Reminder } from "@/records/reminder";
import { reminderWith } from "@/records/testing/reminderWith";
import { toLocale } from "@/values/dates";
import { reminderSubtitle } from "./reminderSubtitle";

test.each<["en" | "pl", Partial<Reminder>, string]>([
  ["en", {}, "07:05 · Every day"],
  ["en", { weekdays: [1, 3, 7] }, "07:05 · Mon, Wed, Sun"],
  ["pl", { weekdays: [1, 3, 7] }, "07:05 · pon., śr., niedz."],
  ["en", { date: "2026-01-05" }, "07:05 · Jan 5"],
  ["pl", { date: "2026-01-05" }, "07:05 · 5 sty"],
  ["en", { endHour: 20, intervalHours: 2 }, "Every 2 h, 07:05–20:05"],
  ["en", { endHour: 20 }, "07:05 · Every day"],
])("in %s, %j reads %s", (language, fields, text) => {
  const reminder = reminderWith({ hour: 7, minute: 5, ...fields });
  const t = i18n.getFixedT(language);
  expect(reminderSubtitle(reminder, { locale: toLocale(language), t })).toBe(text);
});
