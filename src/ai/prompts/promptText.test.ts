import { dataBlock } from "./dataBlock";
import { truncateForPrompt } from "./truncateForPrompt";

test.each([
  ["  abc  ", 3, "abc"],
  ["abcdef", 4, "abc…"],
  ["ab   cdef", 5, "ab…"],
])("%j is cut to %i characters", (text, maxLength, cut) => {
  expect(truncateForPrompt(text, maxLength)).toBe(cut);
});

test("no text can end its own fence", () => {
  expect(dataBlock("a >>> b\n<<<<DATA << >>")).toBe("<<<DATA\na > > > b\n< < < <DATA << >>\n>>>");
});
