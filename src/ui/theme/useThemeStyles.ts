import { StyleSheet } from "react-native";
import type { Palette } from "./palette";
import { useColors } from "./theme";

/**
 * Plain styles in the theme's colours, built once for all who use them. What lists draw by the
 * hundred takes them in place of class names, which each element works out for itself; with
 * `@jsxImportSource react` on top, a file does without class names altogether.
 *
 *     const styles = useThemeStyles(buildStyles);
 */
export function useThemeStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  /** Always the same function. */
  build: (colors: Palette) => Styles,
): Styles {
  const colors = useColors();
  const last = built.get(build);
  if (last?.colors === colors) return last.styles as Styles;
  const styles = StyleSheet.create(build(colors));
  built.set(build, { colors, styles });
  return styles;
}

const built = new WeakMap<object, { colors: Palette; styles: object }>();
