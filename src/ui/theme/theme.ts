import { vars } from "nativewind";
import { useEffect, useMemo } from "react";
import { useColorScheme } from "react-native";
import { setSystemScheme } from "@/platform/screen/appearance";
import { createPersistedStore } from "@/platform/storage/createPersistedStore";
import { buildVars, type ColorScheme, getPalettes, isHexColor, type Palette } from "./palette";
import { shadows } from "./shapes";

type ThemePreference = "system" | "light" | "dark";

interface ThemeStore {
  theme: ThemePreference;
  /** #rrggbb, or null for the default accent. */
  accentColor: string | null;
  setTheme(theme: ThemePreference): void;
  setAccentColor(accentColor: string | null): void;
}

export const useThemeStore = createPersistedStore<ThemeStore>({
  key: "theme-storage",
  accept: { accentColor: isHexColor },
  create: (set) => ({
    theme: "system",
    accentColor: null,
    setTheme: (theme) => set({ theme }),
    setAccentColor: (accentColor) => set({ accentColor }),
  }),
});

export function useEffectiveColorScheme(): ColorScheme {
  const theme = useThemeStore((state) => state.theme);
  const deviceScheme = useColorScheme();
  if (theme === "light" || theme === "dark") return theme;
  return deviceScheme === "dark" ? "dark" : "light";
}

/**
 * Lets what the system draws follow the theme. It belongs in the root: whenever the phone builds the
 * app's window anew, it forgets the scheme.
 */
export function useSystemScheme(): void {
  const theme = useThemeStore((state) => state.theme);
  useEffect(() => {
    setSystemScheme(theme === "light" || theme === "dark" ? theme : "unspecified");
  }, [theme]);
}

/** The colours of the effective scheme: the same table until the scheme or the accent changes. */
export function useColors(): Palette {
  const accent = useThemeStore((state) => state.accentColor);
  return getPalettes(accent)[useEffectiveColorScheme()];
}

export function useShadows() {
  return shadows[useEffectiveColorScheme()];
}

/**
 * The style that gives class names their colours. It belongs on the root view and on the outermost
 * view of every overlay, which a browser puts outside the root.
 */
export function useThemeVars() {
  const accent = useThemeStore((state) => state.accentColor);
  const scheme = useEffectiveColorScheme();
  return useMemo(() => vars(buildVars(scheme, accent)), [scheme, accent]);
}
