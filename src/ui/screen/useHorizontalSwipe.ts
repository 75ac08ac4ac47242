import { useMemo } from "react";
import { Gesture } from "react-native-gesture-handler";
import { useSharedValue } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { useStableCallback } from "@/ui/useStableCallback";

const START_PX = 15;
const VERTICAL_LIMIT_PX = 10;
const FAR_PX = 60;
const FAST_PX_PER_S = 800;

/**
 * A gesture for a whole area: +1 for a swipe to the left, -1 for one to the right. Vertical
 * scrolling comes first, in a browser only if the detector has `touchAction="pan-y"`.
 */
export function useHorizontalSwipe(onSwipe: (direction: 1 | -1) => void) {
  // A gesture's own translation leaves out how far the finger moved before it was recognized.
  const startX = useSharedValue(0);
  const report = useStableCallback(onSwipe);
  return useMemo(
    () =>
      Gesture.Pan()
        .activeOffsetX([-START_PX, START_PX])
        .failOffsetY([-VERTICAL_LIMIT_PX, VERTICAL_LIMIT_PX])
        .onBegin(({ absoluteX }) => {
          startX.value = absoluteX;
        })
        .onEnd(({ absoluteX, velocityX }, isComplete) => {
          const distance = absoluteX - startX.value;
          const isSwipe = Math.abs(distance) > FAR_PX || Math.abs(velocityX) > FAST_PX_PER_S;
          if (isComplete && isSwipe) scheduleOnRN(report, distance < 0 ? 1 : -1);
        }),
    [report, startX],
  );
}
