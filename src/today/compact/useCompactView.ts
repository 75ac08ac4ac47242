import { useFocusEffect } from "expo-router";
import { useCallback, useEffect, useRef } from "react";
import type { LayoutChangeEvent, ScrollView } from "react-native";
import { useAnimatedStyle, useDerivedValue, useSharedValue } from "react-native-reanimated";
import { chromeHidden, setChromeHidden } from "@/shell/chromeHidden";
import { CARD_RADIUS } from "@/ui/theme/shapes";
import { useFoldDrag } from "./useFoldDrag";

/** More than any card is high. */
const MACROS_UNCLAMPED_PX = 10_000;
const MACROS_SCALE_DROP = 0.12;
const CARDS_HIDDEN_GAP_PX = 12;
const LOG_TOP_SPACER_PX = 8 + CARD_RADIUS;
/** For the card's shadow, which would be cut off with whatever folds away. */
const MACROS_SHADOW_ROOM_PX = 36;

/**
 * The compact view of the Today screen, in which the macros fold away and the tab bar slides out, so
 * that the log gets their room. `chromeHidden` is how far it has come, and nothing keeps it: whoever
 * leaves the screen leaves the normal view.
 */
export function useCompactView(isHardRaceDay: boolean) {
  const log = useRef<ScrollView>(null);
  const macrosHeight = useSharedValue(0);
  const viewportHeight = useSharedValue(0);
  const contentHeight = useSharedValue(0);

  const canFold = useDerivedValue(() => contentHeight.value > viewportHeight.value);

  useEffect(() => {
    if (isHardRaceDay) setChromeHidden(false);
  }, [isHardRaceDay]);
  useFocusEffect(useCallback(() => () => setChromeHidden(false), []));

  const areaStyle = useAnimatedStyle(() => {
    const [folded, height] = [chromeHidden.value, macrosHeight.value];
    const shadowRoom = MACROS_SHADOW_ROOM_PX * (1 - folded);
    const isFolding = height > 0 && folded > 0;
    return {
      maxHeight: isFolding ? (height + MACROS_SHADOW_ROOM_PX) * (1 - folded) : MACROS_UNCLAMPED_PX,
      paddingBottom: shadowRoom,
      marginBottom: -shadowRoom,
    };
  });
  const macrosStyle = useAnimatedStyle(() => {
    const folded = chromeHidden.value;
    return {
      opacity: 1 - folded,
      transform: [
        { translateY: -macrosHeight.value * folded },
        { scale: 1 - MACROS_SCALE_DROP * folded },
      ],
    };
  });
  const spacerStyle = useAnimatedStyle(() => ({
    height: LOG_TOP_SPACER_PX + CARDS_HIDDEN_GAP_PX * chromeHidden.value,
  }));

  const drag = { enabled: !isHardRaceDay, canFold, foldHeight: macrosHeight };
  return {
    log,
    foldDrag: useFoldDrag("up", drag),
    unfoldDrag: useFoldDrag("down", drag),
    areaStyle,
    macrosStyle,
    spacerStyle,
    measureMacros: ({ nativeEvent }: LayoutChangeEvent) => {
      // Not in the middle of a fold.
      if (chromeHidden.value === 0) macrosHeight.value = nativeEvent.layout.height;
    },
    measureViewport: ({ nativeEvent }: LayoutChangeEvent) => {
      viewportHeight.value = nativeEvent.layout.height;
    },
    measureContent: (_: number, height: number) => {
      contentHeight.value = height;
    },
    toggle: () => {
      setChromeHidden(chromeHidden.value <= 0.5);
      log.current?.scrollTo({ y: 0, animated: false });
    },
  };
}
