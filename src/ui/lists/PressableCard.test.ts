import { splitMargins } from "./PressableCard";

test("margins stay outside the card, all other classes on it", () => {
  expect(splitMargins("mx-4 -mt-2 p-3 min-w-10 mb-[3px] max-w-full m-1")).toEqual({
    margins: "mx-4 -mt-2 mb-[3px] m-1",
    others: "p-3 min-w-10 max-w-full",
  });
});
