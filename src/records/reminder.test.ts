import { reminderWith } from "@/records/testing/reminderWith";
import {
  hourlySlots,
  isOneOffPast,
  isoToTriggerWeekday,
  normalizeWeekdays,
  parseWeekdays,
  type Reminder,
  reminderForm,
  reminderOccurrencesBetween,
  serializeWeekdays,
} from "./reminder";

const hoursOf = (slots: { hour: number }[]) => slots.map((slot) => slot.hour);

test("a reminder with several forms filled in has the first one", () => {
  const tag = { conditionTagId: "lunch" };
  const hourly = { endHour: 11, intervalHours: 2 };
  const oneOff = { date: "2026-05-04" };
  const weekly = { weekdays: [3, 1] };
  const formOf = (fields: Partial<Reminder>) => reminderForm(reminderWith(fields));
  expect(formOf({ ...tag, ...hourly, ...oneOff, ...weekly }).type).toBe("tag");
  expect(formOf({ ...hourly, ...oneOff, ...weekly }).type).toBe("hourly");
  expect(formOf({ ...oneOff, ...weekly, endHour: 11 }).type).toBe("oneOff");
  expect(formOf(weekly)).toEqual({ type: "weekly", weekdays: [1, 3] });
  expect(formOf({ weekdays: [7, 6, 5, 4, 3, 2, 1] }).type).toBe("daily");
});

test("an hourly window always has its first time and ends with the day", () => {
  expect(hourlySlots(8, 30, 20, 2)).toEqual(
    [8, 10, 12, 14, 16, 18, 20].map((hour) => ({ hour, minute: 30 })),
  );
  expect(hoursOf(hourlySlots(21, 0, 20, 2))).toEqual([21]);
  expect(hoursOf(hourlySlots(22, 15, 23, 0))).toEqual([22, 23]);
  expect(hoursOf(hourlySlots(6, 0, 30, 5))).toEqual([6, 11, 16, 21]);
  expect(hoursOf(hourlySlots(6, 0, 10, 2.9))).toEqual([6, 8, 10]);
  expect(hourlySlots(0, 0, 23, 1)).toHaveLength(24);
});

test("weekdays are kept as a short text", () => {
  expect(normalizeWeekdays([3, 1, 3, 9, 0, 2.5])).toEqual([1, 3]);
  expect([[7, 1], [], [1, 2, 3, 4, 5, 6, 7]].map(serializeWeekdays)).toEqual(["1,7", null, null]);
  expect(["5,5,2", "1,2,3,4,5,6,7", "", null].map(parseWeekdays)).toEqual([[2, 5], [], [], []]);
  expect([1, 6, 7].map(isoToTriggerWeekday)).toEqual([2, 7, 1]);
});

test("a one-off is past from its very minute on", () => {
  const now = Date.parse("2026-05-04T09:00:00+02:00");
  expect(isOneOffPast("2026-05-04", 9, 0, now)).toBe(true);
  expect(isOneOffPast("2026-05-04", 9, 0, now - 1)).toBe(false);
});

// The clocks go forward on Sunday 2026-03-29 and back on Sunday 2026-10-25.
test.each<[string, Partial<Reminder>, string, string, string[]]>([
  [
    "daily over the short day",
    {},
    "2026-03-28T09:00+01:00",
    "2026-03-30T09:00+02:00",
    ["2026-03-29T09:00+02:00", "2026-03-30T09:00+02:00"],
  ],
  [
    "daily over the long day, just before midnight",
    { hour: 23, minute: 59 },
    "2026-10-24T12:00+02:00",
    "2026-10-26T12:00+01:00",
    ["2026-10-24T23:59+02:00", "2026-10-25T23:59+01:00"],
  ],
  [
    "hourly",
    { endHour: 21, intervalHours: 6 },
    "2026-05-04T12:00+02:00",
    "2026-05-05T12:00+02:00",
    ["2026-05-04T15:00+02:00", "2026-05-04T21:00+02:00", "2026-05-05T09:00+02:00"],
  ],
  [
    "weekly",
    { weekdays: [1] },
    "2026-05-02T10:00+02:00",
    "2026-05-05T08:00+02:00",
    ["2026-05-04T09:00+02:00"],
  ],
  [
    "one-off, however long ago",
    { date: "2026-05-04" },
    "2026-05-04T08:59+02:00",
    "2026-05-24T09:00+02:00",
    ["2026-05-04T09:00+02:00"],
  ],
  [
    "one-off at the start",
    { date: "2026-05-04" },
    "2026-05-04T09:00+02:00",
    "2026-05-05T09:00+02:00",
    [],
  ],
  [
    "after a tagged entry",
    { conditionTagId: "lunch" },
    "2026-05-04T08:00+02:00",
    "2026-05-05T09:00+02:00",
    [],
  ],
  ["an empty span", {}, "2026-05-04T09:00+02:00", "2026-05-04T09:00+02:00", []],
])("fired in between: %s", (_name, fields, from, to, expected) => {
  const times = reminderOccurrencesBetween(reminderWith(fields), Date.parse(from), Date.parse(to));
  expect(times).toEqual(expected.map((time) => Date.parse(time)));
});

test("only the last 14 days are looked at", () => {
  const to = Date.parse("2026-06-30T09:00+02:00");
  const times = reminderOccurrencesBetween(reminderWith({}), to - 30 * 86_400_000, to);
  expect(times).toHaveLength(14);
  expect(times.at(-1)).toBe(to);
});
