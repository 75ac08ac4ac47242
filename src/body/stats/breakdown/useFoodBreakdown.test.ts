import { countHours } from "./useFoodBreakdown";

test("meals count for the hour on the device's clock", () => {
  const counts = countHours([
    "2026-01-05T06:10:00Z",
    "2026-07-05T05:59:00Z",
    "2026-07-05T22:30Z",
    "?",
  ]);
  expect(counts).toHaveLength(24);
  expect(Object.entries(counts).filter(([, count]) => count > 0)).toEqual([
    ["0", 1],
    ["7", 2],
  ]);
});
