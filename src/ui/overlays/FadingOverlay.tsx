import { useEffect, useState } from "react";
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { useHeld } from "@/ui/useHeld";
import { Overlay, type OverlayProps } from "./Overlay";
import { startingAfresh } from "./startingAfresh";
import { DOUBLE_TAP_MS, TouchShield } from "./TouchShield";

interface FadingOverlayProps extends OverlayProps {
  visible: boolean;
}

const FADE = { duration: 200, reduceMotion: ReduceMotion.Never };

/**
 * An overlay that fades in and out. Meanwhile it takes no presses: the second tap of a double tap
 * would answer what the first one has asked, or hit what lies behind.
 */
export const FadingOverlay = startingAfresh(function FadingOverlay({
  visible,
  onShow,
  children,
  ...overlayProps
}: FadingOverlayProps) {
  /** What `visible` was when the layer last came to rest. */
  const [settled, setSettled] = useState<boolean>();
  // While the layer fades out, its texts may be gone.
  const content = useHeld(children, !visible);
  const opacity = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ opacity: opacity.value }));

  useEffect(() => {
    if (!visible) opacity.value = withTiming(0, FADE);
    const timer = setTimeout(() => setSettled(visible), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [visible, opacity]);

  const handleShow = () => {
    // What ended before the layer appeared must not flash up.
    if (!visible) return;
    opacity.value = withTiming(1, FADE);
    onShow?.();
  };
  if (settled === false) return null;
  return (
    <Overlay {...overlayProps} onShow={handleShow}>
      <AnimatedView className="flex-1" style={style}>
        {content}
      </AnimatedView>
      {settled !== visible && <TouchShield />}
    </Overlay>
  );
});
