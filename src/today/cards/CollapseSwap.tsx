import type { ReactNode } from "react";
import { useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { chromeHidden } from "@/shell/tabs/chromeHidden";
import { AnimatedView } from "@/ui/theme/animated";
import { measureHeight } from "@/ui/theme/measureHeight";

/** Where on the way to the compact view the alternative begins to show, and the rest is gone. */
const IN_START = 0.3;
const OUT_END = 0.5;
const OUT_RISE_PX = 16;
const IN_RISE_PX = 16;

/** Gives way to its alternative, if there is one, as the cards fold into the compact view. */
export function CollapseSwap({ alt, children }: { alt?: ReactNode; children: ReactNode }) {
  return alt ? <Swap alt={alt}>{children}</Swap> : children;
}

function Swap({ alt, children }: { alt: ReactNode; children: ReactNode }) {
  const baseHeight = useSharedValue(0);
  const altHeight = useSharedValue(0);

  const blockStyle = useAnimatedStyle(() => {
    const [base, other] = [baseHeight.value, altHeight.value];
    // Higher before the new content shows, or lower only after the old one is gone.
    const share =
      other >= base
        ? shareOf(chromeHidden.value, 0, IN_START)
        : shareOf(chromeHidden.value, OUT_END, 1);
    return { height: base === 0 ? undefined : base + (other - base) * share };
  });
  const baseStyle = useAnimatedStyle(() => {
    const out = shareOf(chromeHidden.value, 0, OUT_END);
    return { opacity: 1 - out, transform: [{ translateY: -OUT_RISE_PX * out }] };
  });
  const altStyle = useAnimatedStyle(() => {
    const shown = shareOf(chromeHidden.value, IN_START, 1);
    return { opacity: shown, transform: [{ translateY: IN_RISE_PX * (1 - shown) }] };
  });

  return (
    <AnimatedView className="overflow-hidden" style={blockStyle}>
      {/* In a place of its own, or the height of the block would limit the one that it comes from. */}
      <AnimatedView className="shrink-0" onLayout={measureHeight(baseHeight)} style={baseStyle}>
        {children}
      </AnimatedView>
      <AnimatedView
        className="absolute inset-x-0 top-0"
        onLayout={measureHeight(altHeight)}
        style={altStyle}
      >
        {alt}
      </AnimatedView>
    </AnimatedView>
  );
}

/** How far a value has come on its way from one to another. */
function shareOf(value: number, from: number, to: number): number {
  "worklet";
  return Math.min(1, Math.max(0, (value - from) / (to - from)));
}
