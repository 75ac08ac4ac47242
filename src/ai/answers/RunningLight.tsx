import { useEffect, useId } from "react";
import { StyleSheet, View } from "react-native";
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { Defs, LinearGradient, Rect, Stop, Svg } from "react-native-svg";
import { AnimatedView } from "@/ui/theme/animated";
import { isReduceMotionEnabled } from "@/ui/theme/motion";
import { CARD_RADIUS } from "@/ui/theme/shapes";

interface RunningLightProps {
  /** Of the card, which cuts off what reaches out of it. */
  width: number;
  height: number;
  color: string;
  /** How much of the card's own colour covers the light, from 0 to 1. */
  fill: SharedValue<number>;
}

const RIM = 2;
const TURN = { duration: 1800, easing: Easing.linear, reduceMotion: ReduceMotion.Never };

/** A strip of light that turns behind a smaller card, so that only its ends show along the rim. */
export function RunningLight({ width, height, color, fill }: RunningLightProps) {
  const id = useId();
  const side = Math.hypot(width, height);
  const angle = useSharedValue(0);
  const lightStyle = useAnimatedStyle(() => ({
    opacity: 1 - fill.value,
    transform: [{ rotate: `${angle.value}deg` }],
  }));
  const maskStyle = useAnimatedStyle(() => ({ opacity: 1 - fill.value }));

  useEffect(() => {
    // Without motion the light stands still.
    if (!isReduceMotionEnabled()) angle.value = withRepeat(withTiming(360, TURN), -1);
    return () => cancelAnimation(angle);
  }, [angle]);

  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <AnimatedView
        className="absolute"
        style={[
          { width: side, height: side, left: (width - side) / 2, top: (height - side) / 2 },
          lightStyle,
        ]}
      >
        <Svg width="100%" height="100%">
          <Defs>
            <LinearGradient id={id}>
              <Stop offset="0.3" stopColor={color} stopOpacity={0} />
              <Stop offset="0.5" stopColor={color} stopOpacity={1} />
              <Stop offset="0.7" stopColor={color} stopOpacity={0} />
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${id})`} />
        </Svg>
      </AnimatedView>
      <AnimatedView
        className="absolute bg-card"
        style={[{ inset: RIM, borderRadius: CARD_RADIUS - RIM }, maskStyle]}
      />
    </View>
  );
}
