import { BottomTabBar, type BottomTabBarProps } from "expo-router/js-tabs";
import { useAnimatedStyle } from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { chromeHidden } from "./chromeHidden";

interface AnimatedTabBarProps extends BottomTabBarProps {
  /** How far the bar moves down until nothing of it can be seen. */
  hideDistance: number;
}

/** The tab bar and its add button, which slide out of the screen together. */
export function AnimatedTabBar({ hideDistance, ...tabBarProps }: AnimatedTabBarProps) {
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: chromeHidden.value * hideDistance }],
  }));
  return (
    <AnimatedView
      pointerEvents="box-none"
      className="absolute inset-x-0 bottom-0"
      style={[{ height: hideDistance }, slide]}
    >
      <BottomTabBar {...tabBarProps} />
    </AnimatedView>
  );
}
