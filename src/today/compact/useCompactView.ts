import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback, useEffect, useRef } from "react";
import type { ScrollView } from "react-native";
import { useDerivedValue, useSharedValue } from "react-native-reanimated";
import { chromeHidden, setChromeHidden } from "@/shell/tabs/chromeHidden";
import { useTabBarInset } from "@/shell/tabs/useTabBarInset";
import { FAB_ROOM } from "@/ui/screen/floatingButton";
import { measureHeight } from "@/ui/theme/measureHeight";
import { CARD_RADIUS } from "@/ui/theme/shapes";
import { useFoldDrag } from "./useFoldDrag";
import { LOG_TOP_SPACER_PX, useFoldStyles } from "./useFoldStyles";
import { useIsCrowded } from "./useIsCrowded";

/**
 * The compact view of the Today screen, in which the macros fold away and the tab bar slides out, so
 * that the log gets their room. `chromeHidden` is how far it has come, and nothing keeps it: whoever
 * leaves the screen leaves the normal view.
 */
export function useCompactView(isHardRaceDay: boolean) {
  const screen = useRef<ScrollView>(null);
  const log = useRef<ScrollView>(null);
  const heights = {
    screen: useSharedValue(0),
    top: useSharedValue(0),
    macros: useSharedValue(0),
    log: useSharedValue(0),
  };

  useEffect(() => {
    if (isHardRaceDay) setChromeHidden(false);
  }, [isHardRaceDay]);
  useFocusEffect(useCallback(() => () => setChromeHidden(false), []));

  const scrollToTop = useCallback(() => {
    for (const { current } of [screen, log]) current?.scrollTo({ y: 0, animated: false });
  }, []);

  const logEnd = useTabBarInset() + FAB_ROOM;
  const isCrowded = useIsCrowded(heights, logEnd, isHardRaceDay);
  const canFold = useDerivedValue(() => {
    // It begins under the rounded corners of the card above.
    const logTop = heights.top.value + heights.macros.value - CARD_RADIUS;
    const logRoom = heights.screen.value - logTop;
    return LOG_TOP_SPACER_PX + heights.log.value + logEnd > logRoom;
  });
  const drag = { enabled: !isHardRaceDay && !isCrowded, canFold, foldHeight: heights.macros };
  return {
    /** The cards leave no room for the log: all of it scrolls, and no drag folds the cards. */
    isCrowded,
    screen,
    log,
    foldDrag: useFoldDrag("up", drag),
    unfoldDrag: useFoldDrag("down", drag),
    ...useFoldStyles(heights.macros, logEnd),
    measureScreen: measureHeight(heights.screen),
    measureTop: measureHeight(heights.top),
    measureMacros: measureHeight(heights.macros),
    measureLog: measureHeight(heights.log),
    scrollToTop,
    toggle: useCallback(() => {
      setChromeHidden(chromeHidden.value <= 0.5);
      scrollToTop();
    }, [scrollToTop]),
  };
}
