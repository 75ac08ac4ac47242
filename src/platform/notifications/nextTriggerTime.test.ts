import { nextTriggerTime } from "./nextTriggerTime";
import type { NotificationTrigger } from "./notifications.types";

const daily = (hour: number, minute = 0): NotificationTrigger => ({ type: "daily", hour, minute });
const weekly = (weekday: number, hour: number): NotificationTrigger => ({
  type: "weekly",
  weekday,
  hour,
  minute: 0,
});

// The clocks go forward on Sunday 2026-03-29 at 02:00 and back on Sunday 2026-10-25 at 03:00.
test.each<[string, NotificationTrigger, string, string | null]>([
  ["daily, later today", daily(9, 30), "2026-05-04T09:29:59+02:00", "2026-05-04T09:30+02:00"],
  ["daily, just fired", daily(9, 30), "2026-05-04T09:30:00+02:00", "2026-05-05T09:30+02:00"],
  ["daily, over a year's end", daily(0), "2026-12-31T00:00:00+01:00", "2027-01-01T00:00+01:00"],
  ["daily, over the short day", daily(8), "2026-03-28T08:00:00+01:00", "2026-03-29T08:00+02:00"],
  ["daily, over the long day", daily(8), "2026-10-24T08:00:00+02:00", "2026-10-25T08:00+01:00"],
  ["daily, missing time", daily(2, 30), "2026-03-29T01:00:00+01:00", "2026-03-29T03:30+02:00"],
  ["daily, doubled time", daily(2, 30), "2026-10-25T02:30:00+02:00", "2026-10-26T02:30+01:00"],
  ["weekly, Sunday is 1", weekly(1, 19), "2026-03-23T10:00:00+01:00", "2026-03-29T19:00+02:00"],
  ["weekly, Saturday is 7", weekly(7, 19), "2026-03-23T10:00:00+01:00", "2026-03-28T19:00+01:00"],
  ["weekly, just fired", weekly(1, 19), "2026-10-18T19:00:00+02:00", "2026-10-25T19:00+01:00"],
  [
    "interval, over the change",
    { type: "timeInterval", seconds: 600 },
    "2026-03-29T01:55:00+01:00",
    "2026-03-29T03:05+02:00",
  ],
  [
    "date in the past",
    { type: "date", timeMs: Date.parse("2026-05-04T09:00+02:00") },
    "2026-05-04T09:00:00+02:00",
    null,
  ],
])("%s", (_name, trigger, after, expected) => {
  const next = nextTriggerTime(trigger, Date.parse(after));
  expect(next && new Date(next).toISOString()).toBe(expected && new Date(expected).toISOString());
});
