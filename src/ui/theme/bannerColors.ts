import { mixHex, type Palette } from "./palette";

export type BannerVariant = "warning" | "info";

interface BannerColors {
  bg: string;
  /** The variant's own colour, for borders and other accents. */
  accent: string;
  /** Titles and icons on `bg`. */
  text: string;
  /** The main button, whose label is white. */
  buttonBg: string;
}

const MIN_CONTRAST = 4.6;

/** Text and button keep as much of the variant's hue as stays readable. */
export function getBannerVariantStyle(variant: BannerVariant, palette: Palette): BannerColors {
  const accent = variant === "warning" ? palette.warning : palette.info;
  const bg = mixHex(accent, palette.card, 0.14);
  return {
    bg,
    accent,
    text: findReadable(accent, palette.text, bg),
    buttonBg: findReadable(accent, "#000000", "#ffffff"),
  };
}

/** The first colour on the way from one to the other that can be read against the third. */
function findReadable(from: string, to: string, against: string): string {
  for (let share = 0; share <= 1; share += 0.05) {
    const candidate = mixHex(to, from, share);
    if (contrastRatio(candidate, against) >= MIN_CONTRAST) return candidate;
  }
  return to;
}

/** The WCAG contrast ratio of two #rrggbb colours: 1 for equal ones, 21 for black and white. */
export function contrastRatio(first: string, second: string): number {
  const luminances = [relativeLuminance(first), relativeLuminance(second)];
  return (Math.max(...luminances) + 0.05) / (Math.min(...luminances) + 0.05);
}

function relativeLuminance(hex: string): number {
  return 0.2126 * linear(hex, 1) + 0.7152 * linear(hex, 3) + 0.0722 * linear(hex, 5);
}

function linear(hex: string, start: number): number {
  const channel = Number.parseInt(hex.slice(start, start + 2), 16) / 255;
  return channel <= 0.03928 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
}
