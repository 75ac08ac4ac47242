import { AccessibilityInfo } from "react-native";
import {
  type AnimationCallback,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { logFailure } from "@/platform/logFailure";

/**
 * They run with reduced motion too: whoever starts an animation asks `isReduceMotionEnabled` and
 * decides what moves instead.
 */
export const springs = {
  press: { duration: 150, dampingRatio: 1, reduceMotion: ReduceMotion.Never },
  standard: { duration: 400, dampingRatio: 1, reduceMotion: ReduceMotion.Never },
  momentum: { duration: 400, dampingRatio: 0.8, reduceMotion: ReduceMotion.Never },
};

/**
 * For the shared value of a dialog or sheet: springs to the target, or with reduced motion goes there in
 * 150 ms. Not for worklets.
 */
export function settleAt(target: number, onEnd?: AnimationCallback): number {
  return isReduceMotionEnabled()
    ? withTiming(target, { duration: 150, reduceMotion: ReduceMotion.Never }, onEnd)
    : withSpring(target, springs.standard, onEnd);
}

/** Put the handlers on the pressable element and the style on its content. */
export function usePressScale(scale = 0.97) {
  const current = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: current.value }] }));
  return {
    style,
    onPressIn: () => {
      current.value = withSpring(scale, springs.press);
    },
    onPressOut: () => {
      current.value = withSpring(1, springs.press);
    },
  };
}

let reducesMotion = false;
AccessibilityInfo.isReduceMotionEnabled()
  .then(setReducesMotion)
  .catch(logFailure("isReduceMotionEnabled"));
AccessibilityInfo.addEventListener("reduceMotionChanged", setReducesMotion);

function setReducesMotion(value: boolean) {
  reducesMotion = value;
}

/** The system's setting as it last reported it; it never waits. */
export function isReduceMotionEnabled(): boolean {
  return reducesMotion;
}
