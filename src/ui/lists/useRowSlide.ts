import { useMemo } from "react";
import { Gesture } from "react-native-gesture-handler";
import { useSharedValue, withSpring } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { useStableCallback } from "@/ui/useStableCallback";

/** A side of a row, where its actions are uncovered. */
export type RowSide = "left" | "right";

interface RowSlideInput {
  /** How many actions each side has. */
  leftCount: number;
  rightCount: number;
  onDragStart: () => void;
  /** The row begins to slide to where that side is open. */
  onOpen: (side: RowSide) => void;
  onClose: () => void;
}

const PANE_WIDTH = 88;
const FURTHER_ACTION_WIDTH = 44;

const START_PX = 10;
/** A drag that long never happens, so the row never starts to follow. */
const NEVER_PX = 10_000;
/** How far ahead the finger's speed carries the row. */
const TOSS_S = 0.05;
const SLIDING = { mass: 1, stiffness: 350, damping: 40, overshootClamping: true };

/** How far a side opens. */
export function paneWidth(actionCount: number): number {
  return actionCount === 0 ? 0 : PANE_WIDTH + FURTHER_ACTION_WIDTH * (actionCount - 1);
}

/** Lets a finger push a row aside, as far as there are actions behind it. */
export function useRowSlide({ leftCount, rightCount, ...handlers }: RowSlideInput) {
  /** Pixels to the right. */
  const offset = useSharedValue(0);
  /** Where the row rests, or is on its way to. */
  const rest = useSharedValue(0);
  const dragStart = useSharedValue(0);
  const reportDrag = useStableCallback(handlers.onDragStart);
  const reportRest = useStableCallback((position: number) => {
    if (position === 0) handlers.onClose();
    else handlers.onOpen(position > 0 ? "left" : "right");
  });

  return useMemo(() => {
    const leftWidth = paneWidth(leftCount);
    const rightWidth = paneWidth(rightCount);
    // A side that stays open must let a drag in the other direction close it.
    const startToRight = leftCount > 0 || rightCount > 1 ? START_PX : NEVER_PX;
    const startToLeft = rightCount > 0 || leftCount > 1 ? START_PX : NEVER_PX;
    const gesture = Gesture.Pan()
      .activeOffsetX([-startToLeft, startToRight])
      .onStart(() => {
        dragStart.value = offset.value;
        scheduleOnRN(reportDrag);
      })
      .onUpdate(({ translationX }) => {
        // An open side closes before the other one opens.
        const highest = rest.value < 0 ? 0 : leftWidth;
        const lowest = rest.value > 0 ? 0 : -rightWidth;
        offset.value = Math.min(highest, Math.max(lowest, dragStart.value + translationX));
      })
      .onEnd(({ translationX, velocityX }, isComplete) => {
        if (isComplete) {
          const end = dragStart.value + translationX + TOSS_S * velocityX;
          const opensLeft = rest.value >= 0 && leftWidth > 0 && end > leftWidth / 2;
          const opensRight = rest.value <= 0 && rightWidth > 0 && end < -rightWidth / 2;
          rest.value = opensLeft ? leftWidth : opensRight ? -rightWidth : 0;
          scheduleOnRN(reportRest, rest.value);
        }
        offset.value = withSpring(rest.value, { ...SLIDING, velocity: velocityX });
      });
    const slideTo = (position: number) => {
      rest.value = position;
      offset.value = withSpring(position, SLIDING);
      reportRest(position);
    };
    return { offset, gesture, openRight: () => slideTo(-rightWidth), close: () => slideTo(0) };
  }, [leftCount, rightCount, offset, rest, dragStart, reportDrag, reportRest]);
}
