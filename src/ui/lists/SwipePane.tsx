import type { ReactNode } from "react";
import { Pressable } from "react-native";
import { type SharedValue, useAnimatedStyle, useDerivedValue } from "react-native-reanimated";
import { useDoubleTaps } from "@/ui/overlays/useDoubleTaps";
import { AnimatedView } from "@/ui/theme/animated";
import type { SwipeAction } from "./SwipeableRow";
import { paneWidth, type RowSide } from "./useRowSlide";

interface SwipePaneProps {
  side: RowSide;
  actions: readonly SwipeAction[];
  isOpen: boolean;
  /** How far the row is pushed to the right. */
  offset: SharedValue<number>;
  onPress: (action: SwipeAction) => void;
}

const ALMOST_CLOSED = 0.02;

/** The actions behind one side of a row. */
export function SwipePane({ side, actions, isOpen, offset, onPress }: SwipePaneProps) {
  // After the first tap the actions still show for a moment, while the row slides back over them.
  const isDoubleTap = useDoubleTaps();
  const isLeft = side === "left";
  const width = paneWidth(actions.length);
  const progress = useDerivedValue(() =>
    Math.max(0, (isLeft ? offset.value : -offset.value) / width),
  );
  // While the row settles, the pane would shine through at its corners.
  const style = useAnimatedStyle(() => ({ opacity: progress.value > ALMOST_CLOSED ? 1 : 0 }));
  const outermost = isLeft ? actions[0] : actions.at(-1);
  return (
    <AnimatedView
      aria-hidden={!isOpen}
      className={`absolute bottom-2 top-0 flex-row ${isLeft ? "left-0" : "right-0"}`}
      style={[{ width }, style]}
    >
      {actions.map((action) => (
        <Pressable
          key={action.key}
          accessibilityRole="button"
          accessibilityLabel={action.accessibilityLabel}
          tabIndex={isOpen ? 0 : -1}
          onPress={() => isDoubleTap() || onPress(action)}
          className={`flex-1 items-center justify-center ${action === outermost ? OUTER_CORNERS[side] : ""}`}
          style={{ backgroundColor: action.backgroundColor }}
        >
          <SwipeActionIcon progress={progress}>{action.icon}</SwipeActionIcon>
        </Pressable>
      ))}
    </AnimatedView>
  );
}

const OUTER_CORNERS = { left: "rounded-l-card", right: "rounded-r-card" };

/** Lets the icon grow and fade in while its pane opens. */
function SwipeActionIcon({
  progress,
  children,
}: {
  progress: SharedValue<number>;
  children: ReactNode;
}) {
  const style = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ scale: progress.value }],
  }));
  return <AnimatedView style={style}>{children}</AnimatedView>;
}
