import { type DayMacros, formatLeft, hasMacroTargets } from "./CompactMacroBars";

test("what is left has whole grams and a real minus sign, but never with a zero", () => {
  expect([2.5, -0.5, -0.6, -5].map(formatLeft)).toEqual(["3", "0", "−1", "−5"]);
});

test("a target of 0 is none", () => {
  const none = { fat: 0, carbs: 0, protein: 0, fiber: 0 };
  const withTargets = (targets: Partial<DayMacros["targets"]>) =>
    hasMacroTargets({ before: none, entry: none, targets: { ...none, ...targets } });
  expect(withTargets({ fat: null })).toBe(false);
  expect(withTargets({ fiber: 30 })).toBe(true);
});
