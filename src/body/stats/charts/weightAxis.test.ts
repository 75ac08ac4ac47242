import { closeWeightAxis, weightAxis } from "./weightAxis";

test.each([
  [
    [80, 80],
    [79.5, 80, 80.5],
  ],
  [
    [79.4, 80.6],
    [78.5, 79, 79.5, 80, 80.5, 81, 81.5],
  ],
  [
    [75, 70],
    [68, 70, 72, 74, 76],
  ],
  [
    [50, 120],
    [40, 50, 60, 70, 80, 90, 100, 110, 120, 130],
  ],
])("the axis for %j has marks at %j", (weights, marks) => {
  const axis = weightAxis(weights);
  expect(axis.marks).toEqual(marks);
  expect([axis.bottom, axis.top]).toEqual([marks[0], marks.at(-1)]);
});

test.each([
  [[70, 80], 68.5, 81.5],
  [[80.3, 80.3], 79.3, 81.3],
])("the close axis for %j goes from %d to %d", (weights, bottom, top) => {
  expect(closeWeightAxis(weights)).toMatchObject({ bottom, top });
});
