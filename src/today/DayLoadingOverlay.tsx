import { useEffect } from "react";
import { ActivityIndicator } from "react-native";
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { useColors } from "@/ui/theme/theme";
import { useDebouncedValue } from "@/ui/useDebouncedValue";
import { useLingering } from "@/ui/useLingering";

const FADE_IN = { duration: 120, reduceMotion: ReduceMotion.Never };
const FADE_OUT = { duration: 150, reduceMotion: ReduceMotion.Never };

/** Over within that time, a load is seen by nobody. */
const SHORT_LOAD_MS = 100;

/** Covers the screen while a day loads: from the start the first time, later only if it takes long. */
export function DayLoadingOverlay({ visible }: { visible: boolean }) {
  const isLong = useDebouncedValue(visible, SHORT_LOAD_MS) && visible;
  const isShown = useLingering(isLong, FADE_OUT.duration);
  return isShown && <Layer visible={isLong} />;
}

function Layer({ visible }: { visible: boolean }) {
  const colors = useColors();
  const opacity = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ opacity: opacity.value }));

  useEffect(() => {
    opacity.value = withTiming(visible ? 1 : 0, visible ? FADE_IN : FADE_OUT);
  }, [visible, opacity]);

  return (
    <AnimatedView
      testID="day-loading"
      pointerEvents={visible ? "auto" : "none"}
      className="absolute inset-0 z-10 items-center justify-center"
      style={[{ backgroundColor: `${colors.bg}E6` }, style]}
    >
      <ActivityIndicator size="large" color={colors.tabTint} />
    </AnimatedView>
  );
}
