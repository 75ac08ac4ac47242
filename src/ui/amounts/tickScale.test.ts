import { fractionFromValue, valueFromFraction } from "./tickScale";

const grams = [0, 100, 150, 250, 400];

test.each([
  [grams, 125, 0.375],
  [grams, 250, 0.75],
  [grams, 900, 1],
  [grams, -5, 0],
  [[0, 50, 50, 100], 50, 1 / 3],
  [[50, 50, 100], 50, 0],
])("on %j the value %d stands at %d", (ticks, value, fraction) => {
  expect(fractionFromValue(ticks, value)).toBeCloseTo(fraction);
});

test.each([
  [grams, 0.6, 5, 190],
  [grams, 0.61, 5, 195],
  [grams, 0.62, 5, 200],
  [grams, -0.2, 5, 0],
  [grams, 1.3, 5, 400],
  [[0, 50, 50, 100], 0.5, 5, 50],
  [[12, 38], 0, 5, 12],
  [[0, 1], 0.31, 0.1, 0.3],
])("on %j a touch at %d in steps of %d gives %d", (ticks, fraction, step, value) => {
  expect(valueFromFraction(ticks, fraction, step)).toBe(value);
});
