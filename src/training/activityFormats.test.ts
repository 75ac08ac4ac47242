import {
  formatDistance,
  formatDuration,
  formatIF,
  formatPace,
  formatSpeed,
} from "./activityFormats";

test.each([
  [formatDuration, [3725, 65, 59.6, 0, -1, null], ["1:02:05", "1:05", "1:00", "0:00", "—", "—"]],
  [
    formatDistance,
    [999.6, 1000, 1150, 42195, undefined],
    ["1000 m", "1.0 km", "1.2 km", "42.2 km", "—"],
  ],
  [formatPace, [3, 4.1667, 0, Number.NaN], ["5:33 /km", "4:00 /km", "—", "—"]],
  [formatSpeed, [10, 0, Number.POSITIVE_INFINITY], ["36.0 km/h", "0.0 km/h", "—"]],
  [formatIF, [85, 100, null], ["0.85", "1.00", "—"]],
])("%p", (format, values, texts) => {
  expect(values.map((value) => format(value))).toEqual(texts);
});
