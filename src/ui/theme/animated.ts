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
  // The first frame can be older than the moment at which its animation begins, and would take it
  // backwards: animations begin with the latest frame instead.
  const getAnimationStart = () =>
    Math.min(performance.now(), Number(document.timeline.currentTime));
  Object.assign(globalThis, { _getAnimationTimestamp: getAnimationStart });
  // What has arrived would arrive again each time its screen comes back to the front.
  document.addEventListener("animationend", ({ target }) => {
    if (target instanceof HTMLElement) target.style.animationName = "";
  });
}
