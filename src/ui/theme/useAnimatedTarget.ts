import { useLayoutEffect, useRef } from "react";
import { type SharedValue, useSharedValue, withTiming } from "react-native-reanimated";

/** A number that starts at its target and moves only when the target changes. */
export function useAnimatedTarget(
  target: number,
  timing: Parameters<typeof withTiming>[1],
): SharedValue<number> {
  const current = useSharedValue(target);
  const lastTarget = useRef(target);

  // A later effect would cost it its first frame.
  useLayoutEffect(() => {
    if (lastTarget.current === target) return;
    lastTarget.current = target;
    current.value = withTiming(target, timing);
  }, [target, timing, current]);

  return current;
}
