import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { useAnimatedStyle } from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { useLingering } from "@/ui/useLingering";
import { MODE_EXIT_DELAY_MS, MODE_FADE_MS, useModeProgress } from "./useModeLift";

interface ModeFadeProps {
  visible: boolean;
  children: ReactNode;
  className?: string;
  style?: StyleProp<ViewStyle>;
}

/** Comes and goes together with the tint of a mode. It takes no touches. */
export function ModeFade({ visible, children, className, style }: ModeFadeProps) {
  const progress = useModeProgress(visible);
  const isShown = useLingering(visible, MODE_EXIT_DELAY_MS + MODE_FADE_MS);
  const fadeStyle = useAnimatedStyle(() => ({ opacity: progress.value }));
  return (
    isShown && (
      <AnimatedView pointerEvents="none" className={className} style={[style, fadeStyle]}>
        {children}
      </AnimatedView>
    )
  );
}
