import {
  daysBetweenISO,
  daysInMonth,
  fmtDateInSentence,
  fmtDateTimeInSentence,
  fmtFullDateInSentence,
  fmtShortDate,
  fmtShortDateTime,
  formatDayLabel,
  getMonthStart,
  getWeekStart,
  isoWeekday,
  nowIso,
  shiftDay,
  shiftMonth,
  todayISO,
  toLocale,
} from "./dates";

// In the zone of the tests the clocks change on 2026-03-29 and 2026-10-25.
test.each([
  ["2026-03-28", 1, "2026-03-29"],
  ["2026-03-28", 2, "2026-03-30"],
  ["2026-10-25", -1, "2026-10-24"],
  ["2026-10-24", 2, "2026-10-26"],
  ["2024-02-28", 1, "2024-02-29"],
  ["2025-12-31", 1, "2026-01-01"],
  ["2026-12-31", -365, "2025-12-31"],
  ["1000-01-01", -1, "0999-12-31"],
])("%s shifted by %i days is %s", (date, days, expected) => {
  expect(shiftDay(date, days)).toBe(expected);
  expect(daysBetweenISO(date, expected)).toBe(days);
});

test("a week starts on Monday", () => {
  expect(["2026-03-09", "2026-03-11", "2026-03-15"].map(getWeekStart)).toEqual(
    Array(3).fill("2026-03-09"),
  );
  expect(["2026-03-09", "2026-03-14", "2026-03-15"].map(isoWeekday)).toEqual([1, 6, 7]);
});

test("months are stepped from their first day", () => {
  expect(shiftMonth("2026-01-31", 1)).toBe("2026-02-01");
  expect(shiftMonth("2026-01-15", -1)).toBe("2025-12-01");
  expect(shiftMonth("2026-11-30", 14)).toBe("2028-01-01");
  expect(getMonthStart("2026-03-17")).toBe("2026-03-01");
  expect(["2024-02-10", "2026-02-28", "2026-12-31", "2026-04-01"].map(daysInMonth)).toEqual([
    29, 28, 31, 30,
  ]);
});

describe("now", () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date("2026-03-04T23:07:00Z") }));
  afterEach(() => jest.useRealTimers());

  test("is a local day, but a UTC timestamp", () => {
    expect(todayISO()).toBe("2026-03-05");
    expect(nowIso()).toBe("2026-03-04T23:07:00.000Z");
  });
});

test("labels follow the language", () => {
  expect(formatDayLabel("2026-03-05", "2026-03-05", "Today", "en-US")).toBe("Today");
  expect(formatDayLabel("2026-03-05", "2026-03-06", "Today", toLocale("en"))).toBe("Thu, Mar 5");
  expect(formatDayLabel("2026-03-05", "2026-03-06", "Dziś", toLocale("pl"))).toBe("czw., 5 mar");
  expect(fmtShortDate("2026-03-05", toLocale("de"))).toBe("Mar 5");
  expect(fmtShortDate("2026-02-30", toLocale("en"))).toBe("2026-02-30");
  expect(fmtShortDateTime("2026-03-05T23:07:00.000Z", toLocale("pl"))).toBe("6 mar, 00:07");
});

test.each([
  [fmtDateInSentence, "2026-03-05", "Mar 5", "5 marca"],
  [fmtFullDateInSentence, "2026-10-05", "Oct 5, 2026", "5 października 2026"],
  [fmtDateTimeInSentence, "2026-03-05T23:07:00.000Z", "Mar 6, 12:07 AM", "6 marca o 00:07"],
])("a Polish sentence writes the month out (%#)", (format, when, english, polish) => {
  expect(format(when, toLocale("en"))).toBe(english);
  expect(format(when, toLocale("pl"))).toBe(polish);
});
