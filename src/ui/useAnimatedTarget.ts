import { useEffect, useRef } from "react";
import { type SharedValue, useSharedValue, withTiming } from "react-native-reanimated";

/** A number that starts at its target and moves only when the target changes. */
export function useAnimatedTarget(
  target: number,
  timing: Parameters<typeof withTiming>[1],
): SharedValue<number> {
  const current = useSharedValue(target);
  const lastTarget = useRef(target);

  useEffect(() => {
    if (lastTarget.current === target) return;
    lastTarget.current = target;
    current.value = withTiming(target, timing);
  }, [target, timing, current]);

  return current;
}

/** Slows down on a cubic curve. */
export function easeOut(time: number): number {
  "worklet";
  // A browser's first frame can lie before the start, and would take the value a step back.
  return 1 - (1 - Math.max(time, 0)) ** 3;
}
