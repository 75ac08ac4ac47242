import { useAnimatedStyle } from "react-native-reanimated";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";
import { chromeHidden, slideTiming } from "./chromeHidden";
import { TAB_BAR_HEIGHT } from "./useTabBarInset";

/** How far a floating button is lifted where there is a tab bar. */
export const TAB_BAR_FAB_LIFT = TAB_BAR_HEIGHT;

/** Lifts a floating button. One over the tab bar sinks with the bar as that slides away. */
export function useFabLift(lift: number, overTabBar: boolean) {
  const current = useAnimatedTarget(lift, slideTiming());
  return useAnimatedStyle(() => ({
    transform: [{ translateY: -current.value * (overTabBar ? 1 - chromeHidden.value : 1) }],
  }));
}
