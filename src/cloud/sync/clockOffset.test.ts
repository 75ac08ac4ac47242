import { measureClockOffset } from "./clockOffset";

test.each([
  ["from the middle of the call", { serverMs: 10, sentMs: 0, receivedMs: 3 }, 0, 8],
  ["as before while that is possible", { serverMs: 5000, sentMs: 0, receivedMs: 4000 }, 1000, 1000],
  ["anew once it no longer is", { serverMs: 5000, sentMs: 0, receivedMs: 4000 }, 999, 3000],
  ["as before without a time", { serverMs: Number.NaN, sentMs: 0, receivedMs: 3 }, 7, 7],
])("the clock is taken %s", (_, answer, before, expected) => {
  expect(measureClockOffset(answer, before)).toBe(expected);
});
