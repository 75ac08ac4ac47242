import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from "react";
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { Overlay, type OverlayProps } from "./Overlay";
import { DOUBLE_TAP_MS, TouchShield } from "./TouchShield";

interface FadingOverlayProps extends OverlayProps {
  visible: boolean;
}

const FADE = { duration: 200, reduceMotion: ReduceMotion.Never };

/**
 * An overlay that fades in and out. Meanwhile it takes no presses: the second tap of a double tap
 * would answer what the first one has asked, or hit what lies behind.
 */
export function FadingOverlay(props: FadingOverlayProps) {
  const openings = useOpenings(props.visible);
  return openings > 0 && <FadingLayer key={openings} {...props} />;
}

function FadingLayer({ visible, onShow, children, ...overlayProps }: FadingOverlayProps) {
  /** What `visible` was when the layer last came to rest. */
  const [settled, setSettled] = useState<boolean>();
  const content = useLastShown(visible, children);
  const opacity = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ opacity: opacity.value }));

  useEffect(() => {
    if (!visible) opacity.value = withTiming(0, FADE);
    const timer = setTimeout(() => setSettled(visible), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [visible, opacity]);

  const handleShow = () => {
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
}

/** How often `visible` has turned true so far. */
function useOpenings(visible: boolean): number {
  const [state, setState] = useState({ visible, openings: visible ? 1 : 0 });
  if (state.visible === visible) return state.openings;
  const openings = state.openings + (visible ? 1 : 0);
  setState({ visible, openings });
  return openings;
}

/** The content, kept as it was while the layer fades out: its texts may be gone by then. */
function useLastShown(visible: boolean, content: ReactNode): ReactNode {
  const last = useRef<ReactNode>(null);
  useLayoutEffect(() => {
    if (visible) last.current = content;
  });
  return visible ? content : last.current;
}
