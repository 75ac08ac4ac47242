const defaults = require("tailwindcss/defaultTheme");

/** Each name is a colour for classes (`bg-card`) and the style variable that holds its channels. */
const COLOR_TOKENS = [
  "background",
  "card",
  "card-alt",
  "card-disabled",
  "surface",
  "foreground",
  "muted",
  "border",
  "input-border",
  "input-bg",
  "input-text",
  "seg-bg",
  "seg-active",
  "seg-active-text",
  "tab-bg",
  "tint",
  "tab-inactive",
  "success",
  "danger",
  "danger-strong",
  "error",
  "warning",
  "info",
];

/** The same sizes everywhere: a rem is 14 pixels on the phone and 16 in a browser. */
function inPixels(scale) {
  const text = JSON.stringify(scale).replace(/([\d.]+)rem/g, (_, rem) => `${rem * 16}px`);
  return JSON.parse(text);
}

/** @type {import("tailwindcss").Config} */
module.exports = {
  content: ["./routes/**/*.{ts,tsx}", "./src/**/*.{ts,tsx}"],
  presets: [require("nativewind/preset")],
  darkMode: "class",
  theme: {
    spacing: inPixels(defaults.spacing),
    fontSize: inPixels(defaults.fontSize),
    lineHeight: inPixels(defaults.lineHeight),
    borderRadius: inPixels(defaults.borderRadius),
    extend: {
      borderRadius: { card: "12px", control: "6px" },
      colors: Object.fromEntries(
        COLOR_TOKENS.map((name) => [name, `rgb(var(--${name}) / <alpha-value>)`]),
      ),
    },
  },
};
