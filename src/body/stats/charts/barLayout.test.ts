import { spreadBars } from "./barLayout";

test.each([1, 4, 8, 12])("%d bars stand side by side within the chart", (count) => {
  const { barWidth, lefts } = spreadBars(count, 280);
  const edges = [0, ...lefts.flatMap((left) => [left, left + barWidth]), 280];
  expect(edges).toEqual([...edges].sort((one, other) => one - other));
});
