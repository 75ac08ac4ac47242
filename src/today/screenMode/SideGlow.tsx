import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useColors } from "@/ui/theme/theme";
import { ModeFade } from "./ModeFade";
import { RadialGlow } from "./RadialGlow";

interface SideGlowProps {
  active: boolean;
  color: string;
  opacity?: number;
}

/** The background of the screen, with a faint tint at both sides while a mode is active. */
export const SideGlow = memo(function SideGlow({ active, color, opacity = 0.05 }: SideGlowProps) {
  const { bg } = useColors();
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, { backgroundColor: bg }]}>
      <ModeFade visible={active} style={StyleSheet.absoluteFill}>
        <RadialGlow centers={SIDES} radius={60} color={color} opacity={opacity} />
      </ModeFade>
    </View>
  );
});

const SIDES = [
  { x: 0, y: 50 },
  { x: 100, y: 50 },
];
