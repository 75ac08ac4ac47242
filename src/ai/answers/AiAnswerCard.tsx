import { type ReactNode, useState } from "react";
import { type LayoutRectangle, Pressable, StyleSheet, View } from "react-native";
import { ReduceMotion, useAnimatedStyle } from "react-native-reanimated";
import { PROVIDER_TYPE_COLOR } from "@/ai/providers/choose/providerTypeColor";
import type { AiProvider } from "@/db/tables/aiProviders";
import { AnimatedView } from "@/ui/theme/animated";
import { usePressScale } from "@/ui/theme/motion";
import { useEffectiveColorScheme, useShadows } from "@/ui/theme/theme";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";
import { useLingering } from "@/ui/useLingering";
import { getTagColorHex, getTagColorStyle } from "@/values/tagColors";
import { RunningLight } from "./RunningLight";

interface AiAnswerCardProps {
  /** Gives the card its colour. */
  provider?: AiProvider | null;
  onPress: () => void;
  accessibilityLabel: string;
  /** A light runs around the card, which takes no presses. */
  loading?: boolean;
  /** The beginning of the answer. */
  children?: ReactNode;
}

const FILL_MS = 350;
const FILL = { duration: FILL_MS, reduceMotion: ReduceMotion.Never };

export function AiAnswerCard({
  provider,
  onPress,
  accessibilityLabel,
  loading = false,
  children,
}: AiAnswerCardProps) {
  const shadows = useShadows();
  const scheme = useEffectiveColorScheme();
  const press = usePressScale(0.98);
  const [size, setSize] = useState<LayoutRectangle | null>(null);
  const fill = useAnimatedTarget(loading ? 0 : 1, FILL);
  const fillStyle = useAnimatedStyle(() => ({ opacity: fill.value }));
  const isLightOn = useLingering(loading, FILL_MS);
  const color = PROVIDER_TYPE_COLOR[provider?.type ?? "custom"];
  const { bg, border } = getTagColorStyle(color, scheme);

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-busy={loading}
      disabled={loading}
      onPress={onPress}
      onPressIn={press.onPressIn}
      onPressOut={press.onPressOut}
    >
      <AnimatedView
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        className="overflow-hidden rounded-card bg-card"
        style={[shadows.row, press.style]}
      >
        {isLightOn && size && <RunningLight {...size} color={getTagColorHex(color)} fill={fill} />}
        <AnimatedView
          pointerEvents="none"
          className={`rounded-card border ${bg} ${border}`}
          style={[StyleSheet.absoluteFill, fillStyle]}
        />
        <View className="min-h-16 justify-center p-4">{children}</View>
      </AnimatedView>
    </Pressable>
  );
}
