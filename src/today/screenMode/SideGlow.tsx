import { useId } from "react";
import { StyleSheet, View } from "react-native";
import { useAnimatedStyle } from "react-native-reanimated";
import { Defs, RadialGradient, Rect, Stop, Svg } from "react-native-svg";
import { AnimatedView } from "@/ui/theme/animated";
import { useColors } from "@/ui/theme/theme";
import { useLingering } from "@/ui/useLingering";
import { MODE_EXIT_DELAY_MS, MODE_FADE_MS, useModeProgress } from "./useModeLift";

interface SideGlowProps {
  active: boolean;
  color: string;
  opacity?: number;
}

/** The background of the screen, with a faint tint at both sides while a mode is active. */
export function SideGlow({ active, color, opacity = 0.05 }: SideGlowProps) {
  const { bg } = useColors();
  const progress = useModeProgress(active);
  const isShown = useLingering(active, MODE_EXIT_DELAY_MS + MODE_FADE_MS);
  const style = useAnimatedStyle(() => ({ opacity: progress.value }));
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, { backgroundColor: bg }]}>
      {isShown && (
        <AnimatedView style={[StyleSheet.absoluteFill, style]}>
          <Glow color={color} opacity={opacity} />
        </AnimatedView>
      )}
    </View>
  );
}

function Glow({ color, opacity }: { color: string; opacity: number }) {
  const id = useId();
  return (
    <Svg width="100%" height="100%">
      <Defs>
        {SIDES.map((x) => (
          <RadialGradient key={x} id={id + x} cx={`${x}%`} cy="50%" r="60%">
            <Stop offset="0" stopColor={color} stopOpacity={opacity} />
            <Stop offset="1" stopColor={color} stopOpacity={0} />
          </RadialGradient>
        ))}
      </Defs>
      {SIDES.map((x) => (
        <Rect key={x} width="100%" height="100%" fill={`url(#${id}${x})`} />
      ))}
    </Svg>
  );
}

const SIDES = [0, 100];
