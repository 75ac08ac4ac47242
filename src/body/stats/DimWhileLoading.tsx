import type { ReactNode } from "react";
import { useAnimatedStyle } from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";

interface DimWhileLoadingProps {
  loading: boolean;
  children: ReactNode;
}

/** What still shows the last period fades, but not so fast that a short wait would flicker. */
export function DimWhileLoading({ loading, children }: DimWhileLoadingProps) {
  const opacity = useAnimatedTarget(loading ? 0.5 : 1, FADING);
  const style = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return <AnimatedView style={style}>{children}</AnimatedView>;
}

const FADING = { duration: 200 };
