import { monthWeeks } from "./monthWeeks";

test.each([
  ["begins on a Monday", "2027-02-01", 0, "2027-02-28"],
  ["begins on a Sunday", "2026-11-01", 6, "2026-11-30"],
  ["has a leap day, and the most weeks", "2032-02-01", 6, "2032-02-29"],
  ["has a day of 25 hours", "2026-10-01", 3, "2026-10-31"],
])("a month that %s", (_, monthStart, emptyPlaces, lastDate) => {
  const weeks = monthWeeks(monthStart);
  expect(weeks.map((week) => week.length)).toEqual([7, 7, 7, 7, 7, 7]);
  expect(weeks.flat().indexOf(monthStart)).toBe(emptyPlaces);
  const dates = weeks.flat().filter((date) => date !== null);
  expect(new Set(dates).size).toBe(Number(lastDate.slice(-2)));
  expect(dates.at(-1)).toBe(lastDate);
});
