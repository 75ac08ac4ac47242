import { cssInterop } from "nativewind";
import { Platform, Pressable } from "react-native";
import Animated from "react-native-reanimated";

/** These take class names beside animated styles. */
export const AnimatedView = Animated.View;
export const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

// On the phone the plain view inside resolves the class names.
if (Platform.OS === "web") {
  cssInterop(AnimatedView, { className: "style" });
  cssInterop(AnimatedPressable, { className: "style" });
  // Animations begin at the time of their frame, as on the phone. By the library's own clock they
  // begin later, and the first step of a busy page goes backwards.
  Object.assign(globalThis, { _getAnimationTimestamp: () => document.timeline.currentTime });
}
