import { cutText } from "./cutText";

test.each([
  ["żółw", 3, "żół"],
  ["żółw", 4, "żółw"],
  ["a🍎b", 2, "a"],
  ["a🍎b", 3, "a🍎"],
])("cuts %s to %i", (text, maxLength, expected) => {
  expect(cutText(text, maxLength)).toBe(expected);
});
