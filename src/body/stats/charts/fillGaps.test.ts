import { fillGaps } from "./fillGaps";

test("a weighing without a share of fat doesn't bend the line of the others", () => {
  expect(fillGaps([null, 20, null, 19, null])).toEqual([20, 20, 20, 19, 19]);
});
