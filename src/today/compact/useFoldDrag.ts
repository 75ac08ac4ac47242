import { useMemo } from "react";
import { Gesture } from "react-native-gesture-handler";
import { type SharedValue, useSharedValue } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { chromeHidden, setChromeHidden } from "@/shell/tabs/chromeHidden";
import { endsCompact, type FoldDirection, judgeTouch } from "./foldRules";

interface FoldDragOptions {
  enabled: boolean;
  canFold: SharedValue<boolean>;
  /** The height of what folds away; 0 until it is known. */
  foldHeight: SharedValue<number>;
}

/** A drag that lets the cards follow the finger into the other view. */
export function useFoldDrag(
  direction: FoldDirection,
  { enabled, canFold, foldHeight }: FoldDragOptions,
) {
  const touchX = useSharedValue(0);
  const touchY = useSharedValue(0);
  const isDragging = useSharedValue(false);
  const startedCompact = useSharedValue(false);
  /** How far the finger had come when the drag took over. */
  const headStart = useSharedValue(0);

  return useMemo(
    () =>
      Gesture.Pan()
        .enabled(enabled)
        .manualActivation(true)
        .onTouchesDown(({ changedTouches: [touch] }) => {
          if (!touch) return;
          touchX.value = touch.absoluteX;
          touchY.value = touch.absoluteY;
        })
        .onTouchesMove(({ changedTouches: [touch] }, state) => {
          if (isDragging.value || !touch) return;
          const verdict = judgeTouch(direction, {
            dx: touch.absoluteX - touchX.value,
            dy: touch.absoluteY - touchY.value,
            isCompact: chromeHidden.value > 0.5,
            canFold: canFold.value,
          });
          if (verdict === "drag") state.activate();
          if (verdict === "none") state.fail();
        })
        .onStart(({ translationY }) => {
          isDragging.value = true;
          startedCompact.value = chromeHidden.value > 0.5;
          headStart.value = translationY;
        })
        .onUpdate(({ translationY }) => {
          if (foldHeight.value <= 0) return;
          const folded = (headStart.value - translationY) / foldHeight.value;
          const progress = (startedCompact.value ? 1 : 0) + folded;
          chromeHidden.value = Math.min(1, Math.max(0, progress));
        })
        .onEnd(({ velocityY }, isComplete) => {
          isDragging.value = false;
          const progress = chromeHidden.value;
          const isCompact = isComplete
            ? endsCompact(startedCompact.value, progress, velocityY)
            : // Something took the touch away before the finger was lifted.
              progress > 0.5;
          scheduleOnRN(setChromeHidden, isCompact);
        }),
    [
      direction,
      enabled,
      canFold,
      foldHeight,
      touchX,
      touchY,
      isDragging,
      startedCompact,
      headStart,
    ],
  );
}
