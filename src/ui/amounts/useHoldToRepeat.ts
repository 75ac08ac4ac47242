import { useCallback, useEffect, useRef } from "react";
import { useStableCallback } from "@/ui/useStableCallback";

/**
 * Press handlers for buttons that step once when tapped, and again and again, in longer strides,
 * while held. All buttons of one control share them.
 */
export function useHoldToRepeat(step: (change: number) => void) {
  const timers = useRef<{ start?: Timer; repeat?: Timer }>({});
  const hasRepeated = useRef(false);
  const latestStep = useStableCallback(step);

  const stop = useCallback(() => {
    clearTimeout(timers.current.start);
    clearInterval(timers.current.repeat);
  }, []);
  useEffect(() => stop, [stop]);

  const start = (change: number) => {
    stop();
    hasRepeated.current = false;
    let count = 0;
    const repeat = () => {
      count += 1;
      hasRepeated.current = true;
      latestStep(change * strideOf(count));
    };
    timers.current.start = setTimeout(() => {
      timers.current.repeat = setInterval(repeat, 90);
    }, 350);
  };

  return (change: number) => ({
    onPressIn: () => start(change),
    onPressOut: stop,
    onPress: () => {
      if (!hasRepeated.current) latestStep(change);
      // A screen reader presses without pressing in first.
      hasRepeated.current = false;
    },
  });
}

type Timer = ReturnType<typeof setTimeout>;

function strideOf(repeat: number): number {
  if (repeat > 20) return 5;
  return repeat > 10 ? 3 : 1;
}
