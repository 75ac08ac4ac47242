import { useEffect, useState } from "react";
import { Text, View } from "react-native";
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { mixHex } from "@/ui/theme/palette";
import { useStableCallback } from "@/ui/useStableCallback";

interface FabHintProps {
  text: string;
  isOpen: boolean;
  /** How long it can be read. */
  durationMs: number;
  onTimeUp: () => void;
  tintColor: string;
  backgroundColor: string;
}

const FOLD = { duration: 220, easing: Easing.inOut(Easing.ease) };
const FADE_IN = { delayMs: 240, duration: 150 };
const FADE_OUT = { duration: 120 };
const FOLD_AFTER_MS = 130;

/** How long a hint takes to fold away. */
export const HINT_CLOSING_MS = FOLD_AFTER_MS + FOLD.duration;

/** A text that unfolds to the left of a floating button's icon. */
export function FabHint({
  text,
  isOpen,
  durationMs,
  onTimeUp,
  tintColor,
  backgroundColor,
}: FabHintProps) {
  const endTime = useStableCallback(onTimeUp);
  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(endTime, durationMs);
    return () => clearTimeout(timer);
  }, [isOpen, durationMs, endTime]);

  const [fullWidth, setFullWidth] = useState(0);
  const width = useSharedValue(0);
  const opacity = useSharedValue(0);
  useEffect(() => {
    if (fullWidth === 0) return;
    if (isOpen) {
      width.value = withTiming(fullWidth, FOLD);
      opacity.value = withDelay(FADE_IN.delayMs, withTiming(1, FADE_IN));
    } else {
      opacity.value = withTiming(0, FADE_OUT);
      width.value = withDelay(FOLD_AFTER_MS, withTiming(0, FOLD));
    }
  }, [isOpen, fullWidth, width, opacity]);
  const regionStyle = useAnimatedStyle(() => ({ width: width.value }));
  const textStyle = useAnimatedStyle(() => ({ opacity: opacity.value }));

  return (
    <AnimatedView className="self-stretch overflow-hidden" style={regionStyle}>
      {/* Wider than any hint, so that the text has its full width in a region that is still folded. */}
      <View className="absolute inset-y-0 right-0 w-[320px] flex-row justify-end">
        <View
          className="flex-row items-center pl-4"
          onLayout={({ nativeEvent }) => setFullWidth(nativeEvent.layout.width)}
        >
          <AnimatedView style={textStyle}>
            <Text
              numberOfLines={2}
              adjustsFontSizeToFit
              className="max-w-[240px] text-[13px] font-semibold leading-[17px]"
              style={{ color: tintColor }}
            >
              {text}
            </Text>
          </AnimatedView>
          <View
            className="ml-2.5 h-[22px] w-px"
            style={{ backgroundColor: mixHex(tintColor, backgroundColor, 0.5) }}
          />
        </View>
      </View>
    </AnimatedView>
  );
}
