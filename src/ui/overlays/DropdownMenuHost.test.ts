import { menuLeft } from "./DropdownMenuHost";

test.each([
  ["left", { x: 100, width: 40 }, 200, 100],
  ["left", { x: 340, width: 40 }, 170, 222],
  ["right", { x: 300, width: 40 }, 170, 170],
  ["right", { x: 360, width: 40 }, 170, 222],
  ["right", { x: 20, width: 40 }, 384, 8],
] as const)("aligned %s to %j, a menu %d wide begins at %d", (align, anchor, width, expected) => {
  expect(menuLeft({ ...anchor, y: 0, height: 40 }, align, width, 400)).toBe(expected);
});
