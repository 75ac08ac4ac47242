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
  "warning",
  "info",
];

/** @type {import("tailwindcss").Config} */
module.exports = {
  content: ["./routes/**/*.{ts,tsx}", "./src/**/*.{ts,tsx}"],
  presets: [require("nativewind/preset")],
  darkMode: "class",
  theme: {
    extend: {
      colors: Object.fromEntries(
        COLOR_TOKENS.map((name) => [name, `rgb(var(--${name}) / <alpha-value>)`]),
      ),
    },
  },
};
