import { useState } from "react";
import { type SharedValue, useAnimatedReaction } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { chromeHidden } from "@/shell/tabs/chromeHidden";
import { useTabBarInset } from "@/shell/tabs/useTabBarInset";

/** A row of the log and the space above it. */
const LEAST_LOG_ROOM = 80;

/**
 * Whether the cards leave no room for the log: on a small screen, with large letters, or with another
 * card above them. It is decided in the normal view, so that folding changes nothing about it.
 */
export function useIsCrowded(
  heights: Record<"screen" | "top" | "macros", SharedValue<number>>,
  isHardRaceDay: boolean,
): boolean {
  const tabBarInset = useTabBarInset();
  const [isCrowded, setIsCrowded] = useState(false);
  useAnimatedReaction(
    () => {
      const [screen, top] = [heights.screen.value, heights.top.value];
      const macros = isHardRaceDay ? 0 : heights.macros.value;
      if (chromeHidden.value > 0 || screen === 0 || top === 0) return null;
      return screen - top - macros < tabBarInset + LEAST_LOG_ROOM;
    },
    (next) => {
      if (next !== null) scheduleOnRN(setIsCrowded, next);
    },
  );
  return isCrowded;
}
