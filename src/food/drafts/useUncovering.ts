import { useMemo, useState } from "react";
import { Gesture } from "react-native-gesture-handler";
import { useAnimatedStyle, useSharedValue, withSpring } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { isReduceMotionEnabled, springs } from "@/ui/theme/motion";
import { useStableCallback } from "@/ui/useStableCallback";

const START_PX = 10;
/** How much further a card flies for its speed, in seconds. */
const TOSS_S = 0.05;

/**
 * Lets a card be dragged to the right, off what lies under its left end. The rows of the gesture
 * library would lay an invisible pane over more than one button there.
 */
export function useUncovering(width: number, onDragOpen: () => void) {
  const [isOpen, setIsOpen] = useState(false);
  const offset = useSharedValue(0);
  const dragStart = useSharedValue(0);

  const settle = useStableCallback((opens: boolean) => {
    const target = opens ? width : 0;
    setIsOpen(opens);
    offset.value = isReduceMotionEnabled() ? target : withSpring(target, springs.standard);
  });
  const handleDrag = useStableCallback(onDragOpen);

  const drag = useMemo(
    () =>
      Gesture.Pan()
        .activeOffsetX([-START_PX, START_PX])
        .onStart(({ translationX }) => {
          dragStart.value = offset.value;
          if (translationX > 0) scheduleOnRN(handleDrag);
        })
        .onUpdate(({ translationX }) => {
          offset.value = Math.min(Math.max(dragStart.value + translationX, 0), width);
        })
        .onEnd(({ velocityX }) => {
          scheduleOnRN(settle, offset.value + velocityX * TOSS_S > width / 2);
        }),
    [width, offset, dragStart, settle, handleDrag],
  );
  const cardStyle = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  return { isOpen, settle, drag, cardStyle };
}
