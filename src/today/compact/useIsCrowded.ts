import { useState } from "react";
import { type SharedValue, useAnimatedReaction } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { chromeHidden } from "@/shell/tabs/chromeHidden";

/** The last row of the log, which is a line of text. */
const LAST_ROW_PX = 56;

/**
 * Whether the cards leave no room for the log: on a small screen, with large letters, or with another
 * card above them. It is decided in the normal view, so that folding changes nothing about it.
 */
export function useIsCrowded(
  heights: Record<"screen" | "top" | "macros", SharedValue<number>>,
  logEnd: number,
  isHardRaceDay: boolean,
): boolean {
  const [isCrowded, setIsCrowded] = useState(false);
  useAnimatedReaction(
    () => {
      const [screen, top] = [heights.screen.value, heights.top.value];
      const macros = isHardRaceDay ? 0 : heights.macros.value;
      if (chromeHidden.value > 0 || screen === 0 || top === 0) return null;
      return screen - top - macros < logEnd + LAST_ROW_PX;
    },
    (next) => {
      if (next !== null) scheduleOnRN(setIsCrowded, next);
    },
  );
  return isCrowded;
}
