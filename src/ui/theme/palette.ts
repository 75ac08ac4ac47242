export type ColorScheme = "light" | "dark";

const DEFAULT_ACCENT = "#e8602e";

/** `hex` is what gets stored, `swatch` the colour to show for it. */
export const ACCENT_PRESETS: readonly { hex: string | null; swatch: string }[] = [
  { hex: null, swatch: DEFAULT_ACCENT },
  { hex: "#3b82f6", swatch: "#3b82f6" },
  { hex: "#22a06b", swatch: "#22a06b" },
  { hex: "#b13c9e", swatch: "#b13c9e" },
  { hex: "#f6e15c", swatch: "#f6e15c" },
  { hex: "#dc2626", swatch: "#dc2626" },
];

/** Light and dark. Every colour is #rrggbb, so that callers can append two digits of alpha. */
const BASE_COLORS = {
  bg: ["#f1efec", "#141210"],
  card: ["#ffffff", "#1e1b19"],
  cardAlt: ["#f5f0ec", "#26211d"],
  cardDisabled: ["#f1efec", "#191614"],
  surface: ["#f5f5f5", "#2a2420"],
  text: ["#1a1510", "#f0ebe4"],
  sub: ["#8a7e75", "#7a6e66"],
  divider: ["#e8e8e8", "#2a2420"],
  inputBorder: ["#e8e8e8", "#2a2420"],
  inputBg: ["#ffffff", "#1e1b19"],
  inputText: ["#1a1510", "#f0ebe4"],
  segBg: ["#f5f5f5", "#1e1b19"],
  segActive: ["#ffffff", "#2a2420"],
  segActiveText: ["#1a1510", "#f0ebe4"],
  tabBg: ["#e9e9e9", "#1e1b19"],
  tabInactive: ["#8a7e75", "#7a6e66"],
  success: ["#16a34a", "#22c55e"],
  danger: ["#f87171", "#f87171"],
  dangerStrong: ["#dc2626", "#dc2626"],
  /** Texts that tell an error. */
  error: ["#dc2626", "#f87171"],
  warning: ["#d97706", "#f59e0b"],
  info: ["#60a5fa", "#60a5fa"],
  swipeDanger: ["#f87171", "#8c4545"],
  swipeInfo: ["#60a5fa", "#355987"],
  swipeIcon: ["#ffffff", "#ffffff"],
  dishBasket: ["#3d5a80", "#5881b6"],
  simulation: ["#98c1d9", "#84a98c"],
  paste: ["#b13c9e", "#d67bd0"],
  plan: ["#3d1d73", "#433075"],
  macroFat: ["#c9a227", "#d4b83f"],
  macroCarbs: ["#22a06b", "#34d399"],
  macroProtein: ["#3b82f6", "#60a5fa"],
  macroFiber: ["#8b5cf6", "#a78bfa"],
  chartFat: ["#b08968", "#c9a27e"],
  fabFood: ["#f43f5e", "#f43f5e"],
  fabWeight: ["#8b5cf6", "#8b5cf6"],
  fabImport: ["#f59e0b", "#f59e0b"],
  fabAi: ["#0ea5e9", "#0ea5e9"],
  fabNote: ["#6366f1", "#6366f1"],
  fabEvent: ["#ec4899", "#ec4899"],
  fabSession: ["#14b8a6", "#14b8a6"],
  fabLibrary: ["#f97316", "#f97316"],
  fabPlan: ["#7c3aed", "#7c3aed"],
} as const;

type BaseColors = Record<keyof typeof BASE_COLORS | "tabTint" | "tabTintLight", string>;
export type Palette = BaseColors & ReturnType<typeof mixDerivedColors>;

export function buildPalette(accent: string | null): Record<ColorScheme, Palette> {
  const tabTint = accent ?? DEFAULT_ACCENT;
  const tabTintLight = accent === null ? "#f08060" : mixHex(accent, "#ffffff", 0.7);
  const build = (scheme: ColorScheme): Palette => {
    const side = scheme === "light" ? 0 : 1;
    const ofScheme = Object.entries(BASE_COLORS).map(([name, pair]) => [name, pair[side]]);
    const base: BaseColors = { ...Object.fromEntries(ofScheme), tabTint, tabTintLight };
    return { ...base, ...mixDerivedColors(base, scheme) };
  };
  return { light: build("light"), dark: build("dark") };
}

function mixDerivedColors(base: BaseColors, scheme: ColorScheme) {
  const pick = (light: number, dark: number) => (scheme === "light" ? light : dark);
  const tint = (color: string, background: string) => mixHex(color, background, pick(0.12, 0.18));
  return {
    macroFatBg: tint(base.macroFat, base.inputBg),
    macroCarbsBg: tint(base.macroCarbs, base.inputBg),
    macroProteinBg: tint(base.macroProtein, base.inputBg),
    macroFiberBg: tint(base.macroFiber, base.inputBg),
    simulationBg: mixHex(base.simulation, base.card, pick(0.14, 0.2)),
    entryEditBg: mixHex(base.tabTint, base.card, pick(0.1, 0.16)),
    quickAddBg: tint(base.warning, base.card),
    pasteBg: tint(base.paste, base.card),
    tabTintDark: darkenHex(base.tabTint),
  };
}

let lastPalettes = { accent: null as string | null, palettes: buildPalette(null) };

/** Both schemes: the same tables until the accent changes. */
export function getPalettes(accent: string | null) {
  if (lastPalettes.accent !== accent) lastPalettes = { accent, palettes: buildPalette(accent) };
  return lastPalettes.palettes;
}

export function isHexColor(value: unknown): boolean {
  return typeof value === "string" && /^#[0-9a-f]{6}$/i.test(value);
}

/** Mixes two #rrggbb colours; `share` is the part of the first one, from 0 to 1. */
export function mixHex(first: string, second: string, share: number): string {
  const others = readChannels(second);
  const mixed = readChannels(first).map((channel, index) => {
    const other = others[index] as number;
    return Math.round(other + (channel - other) * share);
  });
  return `#${mixed.map((channel) => channel.toString(16).padStart(2, "0")).join("")}`;
}

export function darkenHex(hex: string, share = 0.16): string {
  return mixHex("#000000", hex, share);
}

function readChannels(hex: string): number[] {
  const value = Number.parseInt(hex.slice(1), 16);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

const VARIABLES: Record<`--${string}`, keyof Palette> = {
  "--background": "bg",
  "--card": "card",
  "--card-alt": "cardAlt",
  "--card-disabled": "cardDisabled",
  "--surface": "surface",
  "--foreground": "text",
  "--muted": "sub",
  "--border": "divider",
  "--input-border": "inputBorder",
  "--input-bg": "inputBg",
  "--input-text": "inputText",
  "--seg-bg": "segBg",
  "--seg-active": "segActive",
  "--seg-active-text": "segActiveText",
  "--tab-bg": "tabBg",
  "--tint": "tabTint",
  "--tab-inactive": "tabInactive",
  "--success": "success",
  "--danger": "danger",
  "--danger-strong": "dangerStrong",
  "--error": "error",
  "--warning": "warning",
  "--info": "info",
};

/** Screens coloured by class name are a little lighter (or darker) here than the palette. */
const OWN_VARIABLE_COLORS: Record<ColorScheme, Record<string, string>> = {
  light: { "--background": "#faf9f7", "--tab-bg": "#fafafa" },
  dark: { "--tab-bg": "#141210" },
};

/** The #rrggbb of `bg-background`, for what takes no class names. */
export function screenBackground(scheme: ColorScheme): string {
  return OWN_VARIABLE_COLORS[scheme]["--background"] ?? getPalettes(null)[scheme].bg;
}

/** The style variables of a scheme, each a colour as its three channels ("232 96 46"). */
export function buildVars(scheme: ColorScheme, accent: string | null): Record<string, string> {
  const effective = scheme === "dark" ? "dark" : "light";
  const palette = getPalettes(accent)[effective];
  const variables = Object.entries(VARIABLES).map(([name, color]) => {
    const hex = OWN_VARIABLE_COLORS[effective][name] ?? palette[color];
    return [name, readChannels(hex).join(" ")];
  });
  return Object.fromEntries(variables);
}
