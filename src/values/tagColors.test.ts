/*
 * Holds the tag palette to Tailwind's own colour table, then tries the lookups and the picker on
 * known, missing and used-up keys.
 */
import colors from "tailwindcss/colors";
import { getTagColorHex, getTagColorStyle, pickRandomTagColor, TAG_COLORS } from "./tagColors";

const scale = colors as unknown as Record<string, Record<string, string>>;

test("every colour has classes of its own family, and its marker has its colour", () => {
  for (const { key, hex, ...classes } of TAG_COLORS) {
    // "bg-teal-600" splits into "bg", "teal" and "600", so the hex of tealDeep has to equal
    // scale.teal["600"].
    const [, family = "", shade = ""] = classes.dot.split("-");
    expect([key, scale[family]?.[shade]]).toEqual([key, hex]);
    for (const name of Object.values(classes)) expect(name.split("-")[1]).toBe(family);
  }
});

test("a style follows the scheme, and an unknown colour is the first one", () => {
  expect(getTagColorStyle("tealDeep", "dark")).toEqual({
    key: "tealDeep",
    bg: "bg-teal-800/40",
    text: "text-teal-200",
    dot: "bg-teal-600",
    border: "border-teal-700",
  });
  expect(getTagColorStyle(null, undefined)).toEqual({
    key: "red",
    bg: "bg-red-100",
    text: "text-red-700",
    dot: "bg-red-500",
    border: "border-red-400",
  });
  // Plain objects inherit a "constructor" property, so this key would slip past a lookup by object
  // property instead of giving red.
  expect(getTagColorHex("constructor")).toBe("#ef4444");
});

test("a new tag gets a colour that is still free", () => {
  const keys = TAG_COLORS.map((color) => color.key);
  expect(pickRandomTagColor(keys.filter((key) => key !== "sky"))).toBe("sky");
  expect(keys).toContain(pickRandomTagColor(keys));
});
