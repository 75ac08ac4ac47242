import { useCallback, useEffect, useRef, useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import { type SharedValue, useAnimatedReaction } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { settleAt } from "@/ui/theme/motion";
import { useStableCallback } from "@/ui/useStableCallback";
import { DOUBLE_TAP_MS } from "../TouchShield";

export interface SheetSlide {
  visible: boolean;
  /** How far the panel is below its resting place. */
  translateY: SharedValue<number>;
  sheetHeight: SharedValue<number>;
  unmount: () => void;
}

/**
 * Moves the panel after `visible`. It slides in once the overlay has appeared and the panel is laid
 * out, whichever comes last. When it slides out, the sheet unmounts as soon as the panel is out of
 * sight, or at the end of the slide if the panel never was in sight.
 */
export function useSheetSlide({
  visible,
  translateY,
  sheetHeight,
  unmount,
  onShow,
}: SheetSlide & { onShow?: () => void }) {
  const hasAppeared = useRef(false);
  const isLaidOut = useRef(false);
  const isReady = () => hasAppeared.current && isLaidOut.current;
  const lastSlideOut = useRef(0);
  const { isMoving, startMoving, arriveSoon } = useMoving();

  const slideIn = useStableCallback(() => {
    if (!visible || !isReady()) return;
    arriveSoon();
    translateY.value = settleAt(0);
  });
  const slideOut = useStableCallback(() => {
    startMoving();
    const number = ++lastSlideOut.current;
    translateY.value = settleAt(sheetHeight.value, (isFinished) => {
      "worklet";
      scheduleOnRN(handleSlideOutEnd, number, Boolean(isFinished));
    });
  });
  /** A sheet that stopped on its way out would block the app: it slides on to its end. */
  const handleSlideOutEnd = useStableCallback((number: number, isFinished: boolean) => {
    if (visible || number !== lastSlideOut.current) return;
    if (isFinished) unmount();
    else slideOut();
  });

  const handleOutOfSight = useStableCallback(() => {
    if (visible) return;
    // The spring still runs. Its end counts no more: it would close the sheet that is open again by then.
    lastSlideOut.current++;
    unmount();
  });
  // The spring rests only long after, and until then nothing behind the sheet could be pressed.
  useAnimatedReaction(
    () => translateY.value > sheetHeight.value - 1,
    (isOut, wasOut) => {
      if (isOut && wasOut === false) scheduleOnRN(handleOutOfSight);
    },
  );

  useEffect(() => {
    if (visible) slideIn();
    else slideOut();
  }, [visible, slideIn, slideOut]);

  const handleShow = () => {
    hasAppeared.current = true;
    slideIn();
    if (visible) onShow?.();
  };

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    sheetHeight.value = height;
    // From then on a layout only tells the height.
    if (isReady()) return;
    isLaidOut.current = true;
    // It starts right below the window.
    translateY.value = height;
    slideIn();
  };

  return { isMoving, startMoving, handleShow, handleLayout };
}

/** Whether the panel is on its way in or out. */
function useMoving() {
  const [isMoving, setIsMoving] = useState(true);
  const arrival = useRef<ReturnType<typeof setTimeout>>(undefined);
  const startMoving = useCallback(() => {
    clearTimeout(arrival.current);
    setIsMoving(true);
  }, []);
  const arriveSoon = () => {
    startMoving();
    // By then it has nearly arrived.
    arrival.current = setTimeout(() => setIsMoving(false), DOUBLE_TAP_MS);
  };
  return { isMoving, startMoving, arriveSoon };
}
