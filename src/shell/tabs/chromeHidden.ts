import { makeMutable, ReduceMotion, withTiming } from "react-native-reanimated";
import { FAB_SLIDE_EASING, FAB_SLIDE_MS } from "@/ui/screen/floatingButton";
import { isReduceMotionEnabled } from "@/ui/theme/motion";

/** How far the tab bar and the floating buttons have slid away: 0 is fully shown, 1 is gone. */
export const chromeHidden = makeMutable(0);

export function setChromeHidden(hidden: boolean): void {
  chromeHidden.value = withTiming(hidden ? 1 : 0, slideTiming());
}

/** With reduced motion, what would slide jumps to its end. */
export function slideTiming() {
  return {
    duration: FAB_SLIDE_MS,
    easing: FAB_SLIDE_EASING,
    reduceMotion: isReduceMotionEnabled() ? ReduceMotion.Always : ReduceMotion.Never,
  };
}
