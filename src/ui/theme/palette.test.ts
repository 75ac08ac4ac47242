import { theme } from "../../../tailwind.config";
import { buildPalette, buildVars, mixHex } from "./palette";

test.each([
  ["#000000", "#ffffff", 0.5, "#808080"],
  ["#ABCDEF", "#123456", 0, "#123456"],
  ["#ABCDEF", "#123456", 1, "#abcdef"],
  ["#000000", "#e8602e", 0.16, "#c35127"],
])("mixes %s and %s by %d", (first, second, share, mixed) => {
  expect(mixHex(first, second, share)).toBe(mixed);
});

test("the accent colours what is derived from it, in both schemes", () => {
  expect(buildPalette(null)).toMatchObject({
    light: { tabTintLight: "#f08060", entryEditBg: "#fdefea", simulationBg: "#f1f6fa" },
    dark: { tabTintLight: "#f08060", entryEditBg: "#3e261c", quickAddBg: "#453316" },
  });
  expect(buildPalette("#3b82f6")).toMatchObject({
    light: { tabTintLight: "#76a8f9", tabTintDark: "#326dcf", entryEditBg: "#ebf3fe" },
    dark: { tabTint: "#3b82f6", entryEditBg: "#232b3c", macroFatBg: "#3f3720" },
  });
});

test("class names get the palette's colours but for the screen and the tab bar", () => {
  expect(buildVars("light", null)).toMatchObject({
    "--tint": "232 96 46",
    "--card-alt": "245 240 236",
    "--background": "250 249 247",
    "--tab-bg": "250 250 250",
  });
  expect(buildVars("dark", "#3b82f6")).toMatchObject({
    "--tint": "59 130 246",
    "--background": "20 18 16",
    "--tab-bg": "20 18 16",
  });
});

test("each colour among the class names has its variable", () => {
  const names = Object.keys({ ...theme?.extend?.colors }).map((name) => `--${name}`);
  expect(new Set(Object.keys(buildVars("light", null)))).toEqual(new Set(names));
});
