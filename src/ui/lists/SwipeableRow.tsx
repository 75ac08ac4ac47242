import { type ReactNode, useEffect, useRef, useState } from "react";
import { type AccessibilityActionEvent, Pressable, View } from "react-native";
import Swipeable, {
  type SwipeableMethods,
  SwipeDirection,
} from "react-native-gesture-handler/ReanimatedSwipeable";
import {
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { dragsAreNoPresses } from "@/platform/dragsAreNoPresses";
import { haptics } from "@/platform/haptics";
import { type ConfirmRequest, confirm } from "@/ui/overlays/confirm";
import { AnimatedView } from "@/ui/theme/animated";
import { CARD_RADIUS } from "@/ui/theme/shapes";
import { useStableCallback } from "@/ui/useStableCallback";
import { SwipeActionsProvider, SwipeCardRadiusProvider } from "./swipeRowContext";

export interface SwipeAction {
  /** Tells the actions of one side apart. */
  key: string;
  icon: ReactNode;
  backgroundColor: string;
  accessibilityLabel: string;
  onPress: () => void;
  /** What the user must confirm first. */
  confirm?: ConfirmRequest;
}

interface SwipeableRowProps {
  children: ReactNode;
  /** Uncovered by a swipe to the right. A side's only action runs as soon as the side opens. */
  leftActions?: readonly SwipeAction[];
  /** Uncovered by a swipe to the left. */
  rightActions?: readonly SwipeAction[];
  disabled?: boolean;
  /** Opens the right side for a moment now and then, to show that the row can be swiped. */
  peek?: boolean;
}

const PANE_WIDTH = 88;
const FURTHER_ACTION_WIDTH = 44;
/** A drag that long never happens, so the row never starts to follow. */
const NEVER_PX = 10_000;
/** How far open the row has square corners. */
const SQUARE_AT = 0.2;
const ALMOST_CLOSED = 0.02;
const CLOSING_MS = 250;
const PEEK = { firstMs: 700, everyMs: 3200, openMs: 1100, guardMs: 1600 };

/**
 * A row with actions behind it, which a screen reader offers as actions of the row.
 *
 *     const remove = {
 *       key: "delete",
 *       icon: <Trash2 size={20} color={colors.swipeIcon} />,
 *       backgroundColor: colors.swipeDanger,
 *       accessibilityLabel: t("common.delete"),
 *       onPress: () => onDelete(dish),
 *     };
 *     <SwipeableRow leftActions={[remove]}>
 *       <RowCard>{content}</RowCard>
 *     </SwipeableRow>
 */
export function SwipeableRow({ disabled = false, children, ...rowProps }: SwipeableRowProps) {
  if (disabled) return <SwipeCardRadiusProvider>{children}</SwipeCardRadiusProvider>;
  return <ActiveRow {...rowProps}>{children}</ActiveRow>;
}

function ActiveRow({ children, leftActions = [], rightActions = [], peek }: SwipeableRowProps) {
  const row = useRef<SwipeableMethods>(null);
  const isPeeking = usePeek(peek ?? false, row);
  const { openSide, openTo, close } = useOpenSide();
  const { leftProgress, rightProgress, cornerStyle } = useCorners();

  const run = async (action: SwipeAction) => {
    haptics.tap();
    if (action.confirm) {
      row.current?.close();
      if (!(await confirm(action.confirm))) return;
      haptics.warning();
    }
    action.onPress();
    if (!action.confirm) row.current?.close();
  };

  /** The direction is that of the finger: a swipe to the right opens the left side. */
  const handleOpening = useStableCallback((direction: SwipeDirection) => {
    openTo(direction);
    if (isPeeking.current) return;
    const actions = direction === SwipeDirection.RIGHT ? leftActions : rightActions;
    if (actions.length === 1 && actions[0]) run(actions[0]);
    else haptics.tap();
  });

  const renderPane = (
    actions: readonly SwipeAction[],
    direction: SwipeDirection,
    rowProgress: SharedValue<number>,
  ) =>
    actions.length === 0
      ? undefined
      : (progress: SharedValue<number>) => (
          <>
            <ProgressMirror from={progress} to={rowProgress} />
            <Pane
              actions={actions}
              outerEnd={direction === SwipeDirection.RIGHT ? "left" : "right"}
              isOpen={openSide === direction}
              progress={progress}
              onPress={run}
            />
          </>
        );

  return (
    <Swipeable
      ref={row}
      renderLeftActions={renderPane(leftActions, SwipeDirection.RIGHT, leftProgress)}
      renderRightActions={renderPane(rightActions, SwipeDirection.LEFT, rightProgress)}
      leftThreshold={leftActions.length > 0 ? undefined : Number.POSITIVE_INFINITY}
      rightThreshold={rightActions.length > 0 ? undefined : Number.POSITIVE_INFINITY}
      // A side that stays open must let a drag in the other direction close it.
      dragOffsetFromLeftEdge={
        leftActions.length === 0 && rightActions.length <= 1 ? NEVER_PX : undefined
      }
      dragOffsetFromRightEdge={
        rightActions.length === 0 && leftActions.length <= 1 ? NEVER_PX : undefined
      }
      overshootLeft={false}
      overshootRight={false}
      onSwipeableWillOpen={handleOpening}
      onSwipeableWillClose={close}
    >
      <SwipeActionsProvider value={spokenActions([...leftActions, ...rightActions], run)}>
        <SwipeCardRadiusProvider style={cornerStyle}>
          <View
            {...dragsAreNoPresses}
            collapsable={false}
            pointerEvents={openSide === null ? "auto" : "box-only"}
          >
            {children}
          </View>
        </SwipeCardRadiusProvider>
      </SwipeActionsProvider>
    </Swipeable>
  );
}

/** The card's corners, square on a side that is open, and how far each side is. */
function useCorners() {
  const leftProgress = useSharedValue(0);
  const rightProgress = useSharedValue(0);
  const cornerStyle = useAnimatedStyle(() => {
    const radius = (progress: number) =>
      interpolate(progress, [0, SQUARE_AT], [CARD_RADIUS, 0], "clamp");
    const left = radius(leftProgress.value);
    const right = radius(rightProgress.value);
    return {
      borderTopLeftRadius: left,
      borderBottomLeftRadius: left,
      borderTopRightRadius: right,
      borderBottomRightRadius: right,
    };
  });
  return { leftProgress, rightProgress, cornerStyle };
}

/** The actions as a screen reader offers them. */
function spokenActions(actions: readonly SwipeAction[], run: (action: SwipeAction) => void) {
  return {
    accessibilityActions: actions.map(({ accessibilityLabel }, index) => ({
      name: String(index),
      label: accessibilityLabel,
    })),
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => {
      const action = actions[Number(nativeEvent.actionName)];
      if (action) run(action);
    },
  };
}

function Pane({
  actions,
  outerEnd,
  isOpen,
  progress,
  onPress,
}: {
  actions: readonly SwipeAction[];
  outerEnd: "left" | "right";
  isOpen: boolean;
  progress: SharedValue<number>;
  onPress: (action: SwipeAction) => void;
}) {
  const outermost = outerEnd === "left" ? actions[0] : actions.at(-1);
  const outerCorners = outerEnd === "left" ? "rounded-l-card" : "rounded-r-card";
  // Most rows are never swiped, and their actions take longer to build than all the rest of them.
  const [isUncovered, setIsUncovered] = useState(false);
  useAnimatedReaction(
    () => progress.value > 0,
    (isMoving) => {
      if (isMoving) scheduleOnRN(setIsUncovered, true);
    },
  );
  // While the row settles, the pane would shine through at its corners.
  const style = useAnimatedStyle(() => ({ opacity: progress.value > ALMOST_CLOSED ? 1 : 0 }));
  return (
    <AnimatedView
      aria-hidden={!isOpen}
      className="mb-2 flex-row"
      style={[{ width: PANE_WIDTH + FURTHER_ACTION_WIDTH * (actions.length - 1) }, style]}
    >
      {(isOpen || isUncovered) &&
        actions.map((action) => (
          <Pressable
            key={action.key}
            accessibilityRole="button"
            accessibilityLabel={action.accessibilityLabel}
            tabIndex={isOpen ? 0 : -1}
            onPress={() => onPress(action)}
            className={`flex-1 items-center justify-center ${action === outermost ? outerCorners : ""}`}
            style={{ backgroundColor: action.backgroundColor }}
          >
            <SwipeActionIcon progress={progress}>{action.icon}</SwipeActionIcon>
          </Pressable>
        ))}
    </AnimatedView>
  );
}

/** Lets the icon grow and fade in while its pane opens. */
export function SwipeActionIcon({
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

/** Copies an animated number that is only known where this is rendered. */
export function ProgressMirror({
  from,
  to,
}: {
  from: SharedValue<number>;
  to: SharedValue<number>;
}) {
  useAnimatedReaction(
    () => from.value,
    (progress) => {
      to.value = progress;
    },
  );
  return null;
}

/**
 * The side that is open, by the direction of the swipe that opened it. It counts as open until the
 * row has slid back, so that a second tap never presses what comes to lie under the finger.
 */
function useOpenSide() {
  const [openSide, setOpenSide] = useState<SwipeDirection | null>(null);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const openTo = (direction: SwipeDirection) => {
    clearTimeout(closing.current);
    setOpenSide(direction);
  };
  const close = useStableCallback(() => {
    clearTimeout(closing.current);
    closing.current = setTimeout(() => setOpenSide(null), CLOSING_MS);
  });
  return { openSide, openTo, close };
}

/** Gives whether the row is being opened by a peek, which must run no action. */
function usePeek(peek: boolean, row: { readonly current: SwipeableMethods | null }) {
  const isPeeking = useRef(false);
  useEffect(() => {
    if (!peek) return;
    let steps: ReturnType<typeof setTimeout>[] = [];
    const start = () => {
      // After a sleep, those of the last peek may be late.
      steps.forEach(clearTimeout);
      isPeeking.current = true;
      row.current?.openRight();
      steps = [
        setTimeout(() => row.current?.close(), PEEK.openMs),
        setTimeout(() => {
          isPeeking.current = false;
        }, PEEK.guardMs),
      ];
    };
    const first = setTimeout(start, PEEK.firstMs);
    const repetition = setInterval(start, PEEK.everyMs);
    return () => {
      clearTimeout(first);
      clearInterval(repetition);
      steps.forEach(clearTimeout);
      isPeeking.current = false;
      row.current?.close();
    };
  }, [peek, row]);
  return isPeeking;
}
