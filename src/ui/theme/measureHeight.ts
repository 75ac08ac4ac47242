import type { LayoutChangeEvent } from "react-native";
import type { SharedValue } from "react-native-reanimated";

/** Tells the animation thread how high a view is: `<View onLayout={measureHeight(height)}>`. */
export function measureHeight(height: SharedValue<number>) {
  return ({ nativeEvent }: LayoutChangeEvent) => {
    height.value = nativeEvent.layout.height;
  };
}
