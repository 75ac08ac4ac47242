import { fmt1, isFiniteNumber, roundTo, roundWhole, stepValue } from "./numbers";

test("halves go up and never leave a negative zero", () => {
  expect([2.5, -2.5, -0.5, 2.4].map(roundWhole)).toEqual([3, -2, 0, 2]);
  expect([0.25, -0.25, 1.15, -0.04].map(fmt1)).toEqual([0.3, -0.2, 1.2, 0]);
  expect([undefined, null, Number.NaN, Number.POSITIVE_INFINITY, "5"].map(fmt1)).toEqual(
    Array(5).fill(0),
  );
  expect([roundTo(1.005, 2), roundTo(2.5), roundTo(-2.5), roundTo(-0.2)]).toEqual([1.01, 3, -2, 0]);
});

test("a step stays within its limits and its decimals", () => {
  expect(stepValue(9.5, 1, { min: 0, max: 10, decimals: 1 })).toBe(10);
  expect(stepValue(0.2, -0.5, { min: 0 })).toBe(0);
  expect(stepValue(0.1, 0.2, { min: 0, decimals: 1 })).toBe(0.3);
});

test("only a finite number is one", () => {
  expect([0, -1.5, "5", Number.NaN, Number.NEGATIVE_INFINITY, null].map(isFiniteNumber)).toEqual([
    true,
    true,
    false,
    false,
    false,
    false,
  ]);
});
