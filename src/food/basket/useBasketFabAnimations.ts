import { useEffect, useRef } from "react";
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { FAB_SLIDE_EASING, FAB_SLIDE_MS } from "@/ui/screen/floatingButton";
import { isReduceMotionEnabled } from "@/ui/theme/motion";

const SLIDE_OUT_MS = 220;
/** The button's way until its width is known. */
const USUAL_WIDTH = 140;
const WAY_PAST_EDGE = 24;

/** Slides the button in and out on the right, and lets its count jump when it grows. */
export function useBasketFabAnimations(visible: boolean, count: number, width: number) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.value = withTiming(visible ? 1 : 0, {
      duration: visible ? FAB_SLIDE_MS : SLIDE_OUT_MS,
      easing: FAB_SLIDE_EASING,
      // With reduced motion the button fades in its place.
      reduceMotion: ReduceMotion.Never,
    });
  }, [visible, progress]);
  const distance = isReduceMotionEnabled() ? 0 : (width || USUAL_WIDTH) + WAY_PAST_EDGE;
  const containerStyle = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ translateX: (1 - progress.value) * distance }],
  }));

  const badgeScale = useSharedValue(1);
  const lastCount = useRef(count);
  useEffect(() => {
    const hasGrown = count > lastCount.current;
    lastCount.current = count;
    if (!hasGrown) return;
    badgeScale.value = withSequence(
      withSpring(1.45, { mass: 1, damping: 12, stiffness: 400 }),
      withSpring(1, { mass: 1, damping: 14, stiffness: 320 }),
    );
  }, [count, badgeScale]);
  const badgeStyle = useAnimatedStyle(() => ({ transform: [{ scale: badgeScale.value }] }));

  return { containerStyle, badgeStyle };
}
