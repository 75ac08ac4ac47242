import { endsCompact, judgeTouch } from "./foldRules";

const touch = { dx: 0, dy: 0, isCompact: false, canFold: true };

test.each([
  ["up", { dy: -12 }, "open"],
  ["up", { dy: -13 }, "drag"],
  ["up", { dy: -13, canFold: false }, "none"],
  ["up", { dy: -13, isCompact: true }, "none"],
  ["up", { dy: 13 }, "none"],
  ["up", { dy: -11, dx: -16 }, "none"],
  ["down", { dy: 13 }, "none"],
  ["down", { dy: 13, isCompact: true, canFold: false }, "drag"],
  ["down", { dy: -13, isCompact: true }, "none"],
] as const)("a touch for %s with %j is %s", (direction, change, expected) => {
  expect(judgeTouch(direction, { ...touch, ...change })).toBe(expected);
});

test.each([
  [false, 0.41, 0, true],
  [false, 0.39, 0, false],
  [false, 0.39, -600, true],
  [true, 0.87, 0, false],
  [true, 0.9, 0, true],
  [true, 0.9, 600, false],
])("compact before: %s, folded to %d at %d px/s: compact %s", (wasCompact, ...rest) => {
  const [progress, velocityY, expected] = rest;
  expect(endsCompact(wasCompact, progress, velocityY)).toBe(expected);
});
