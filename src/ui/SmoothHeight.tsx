import type { ReactNode } from "react";
import { type LayoutChangeEvent, View } from "react-native";
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { isReduceMotionEnabled } from "@/ui/theme/motion";

const GROWTH = { duration: 200, reduceMotion: ReduceMotion.Never };

/** Grows and shrinks with its children, so that what stands around them slides in place of jumping. */
export function SmoothHeight({ children }: { children?: ReactNode }) {
  const height = useSharedValue<number | undefined>(undefined);
  const style = useAnimatedStyle(() => ({ height: height.value }));

  const follow = ({ nativeEvent }: LayoutChangeEvent) => {
    const next = nativeEvent.layout.height;
    const jumps = height.value === undefined || isReduceMotionEnabled();
    height.value = jumps ? next : withTiming(next, GROWTH);
  };

  return (
    // Wider than its children, or it would cut their shadows and scrolling rows at the sides.
    <AnimatedView className="-mx-5 overflow-hidden px-5" style={style}>
      <View onLayout={follow}>{children}</View>
    </AnimatedView>
  );
}
