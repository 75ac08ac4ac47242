import { useMemo } from "react";
import type { ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { stackListContent } from "./screenSpacing";

/** The content style of a long list, which ends clear of a floating button. */
export function useStackListContent(): ViewStyle {
  const { bottom } = useSafeAreaInsets();
  return useMemo(() => stackListContent(bottom), [bottom]);
}
