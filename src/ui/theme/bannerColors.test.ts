import { type BannerVariant, contrastRatio, getBannerVariantStyle } from "./bannerColors";
import { buildPalette, type ColorScheme } from "./palette";

test.each<[ColorScheme, BannerVariant, string, string, string]>([
  ["light", "warning", "#faecdc", "#96550a", "#ae5f05"],
  ["light", "info", "#e9f2fe", "#446b9c", "#4374af"],
  ["dark", "warning", "#3c2d17", "#f59e0b", "#9f6707"],
  ["dark", "info", "#272e39", "#60a5fa", "#4374af"],
])("%s %s banners are readable and keep their hue", (scheme, variant, bg, text, buttonBg) => {
  const colors = getBannerVariantStyle(variant, buildPalette(null)[scheme]);
  expect(colors).toMatchObject({ bg, text, buttonBg });
});

test("contrast is the same in both directions", () => {
  expect(contrastRatio("#000000", "#ffffff")).toBeCloseTo(21);
  expect(contrastRatio("#ffffff", "#000000")).toBeCloseTo(21);
  expect(contrastRatio("#e8602e", "#e8602e")).toBe(1);
});
