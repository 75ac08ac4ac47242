import { Gesture } from "react-native-gesture-handler";
import { useSharedValue, withSpring } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { springs } from "@/ui/theme/motion";
import { useStableCallback } from "@/ui/useStableCallback";
import { project, rubberband } from "./sheetPhysics";
import type { SheetSlide } from "./useSheetSlide";

/** The share of the panel's height past which a released drag closes the sheet. */
const DISMISS_RATIO = 0.3;
/** A finger that has not moved for so long rests. */
const REST_MS = 100;

/** Lets the panel follow the finger, which closes the sheet or lets the panel slide back. */
export function useSheetDrag({
  visible,
  translateY,
  sheetHeight,
  unmount,
  startMoving,
  requestClose,
}: SheetSlide & { startMoving: () => void; requestClose: () => void }) {
  const dragStart = useSharedValue(0);
  const movedAt = useSharedValue(0);

  /** Both in one call: with the sheet unmounted but still `visible`, it would open again. */
  const finishDrag = useStableCallback(() => {
    unmount();
    requestClose();
  });

  return Gesture.Pan()
    .withTestId("sheet-handle")
    .hitSlop({ top: 10, bottom: 10 })
    .onStart(() => {
      dragStart.value = Math.max(translateY.value, 0);
    })
    .onUpdate((event) => {
      if (!visible) return;
      movedAt.value = Date.now();
      const distance = dragStart.value + event.translationY;
      translateY.value = distance < 0 ? -rubberband(-distance, sheetHeight.value) : distance;
    })
    .onEnd(({ velocityY }) => {
      if (!visible) return;
      // A browser reports the last speed even of a finger that has come to rest.
      const velocity = Date.now() - movedAt.value < REST_MS ? velocityY : 0;
      if (translateY.value + project(velocity) > sheetHeight.value * DISMISS_RATIO) {
        scheduleOnRN(startMoving);
        translateY.value = withSpring(
          sheetHeight.value,
          // It ends as soon as the panel is out of sight, not when it rests there. An upward start
          // would end it, too.
          { ...springs.momentum, velocity: Math.max(velocity, 0), overshootClamping: true },
          (isFinished) => {
            if (isFinished) scheduleOnRN(finishDrag);
          },
        );
      } else {
        translateY.value = withSpring(0, { ...springs.standard, velocity });
      }
    });
}
