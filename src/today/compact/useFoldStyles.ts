import { type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { chromeHidden } from "@/shell/tabs/chromeHidden";
import { TAB_BAR_HEIGHT } from "@/shell/tabs/useTabBarInset";
import { CARD_RADIUS } from "@/ui/theme/shapes";

/** More than any card is high. */
const MACROS_UNCLAMPED_PX = 10_000;
const MACROS_SCALE_DROP = 0.12;
const CARDS_HIDDEN_GAP_PX = 12;
export const LOG_TOP_SPACER_PX = 8 + CARD_RADIUS;
/** For the card's shadow, which would be cut off with whatever folds away. */
const MACROS_SHADOW_ROOM_PX = 36;

/** How the macros fold away, frame by frame, and what that leaves around the log. */
export function useFoldStyles(macrosHeight: SharedValue<number>, logEnd: number) {
  /** Cuts off what has been folded away. */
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
  const endStyle = useAnimatedStyle(() => ({
    height: logEnd - TAB_BAR_HEIGHT * chromeHidden.value,
  }));
  return { areaStyle, macrosStyle, spacerStyle, endStyle };
}
