/** @jsxImportSource react */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { type AccessibilityActionEvent, StyleSheet, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import { interpolate, type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { haptics } from "@/platform/haptics";
import { dragsAreNoPresses } from "@/platform/screen/dragsAreNoPresses";
import { type ConfirmRequest, confirm } from "@/ui/overlays/confirm";
import { AnimatedView } from "@/ui/theme/animated";
import { CARD_RADIUS } from "@/ui/theme/shapes";
import { useStableCallback } from "@/ui/useStableCallback";
import { SwipePane } from "./SwipePane";
import { SwipeActionsProvider, SwipeCardRadiusProvider } from "./swipeRowContext";
import { paneWidth, type RowSide, useRowSlide } from "./useRowSlide";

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
  /** What the row shows: a list may reuse it for another record, which must not find it open. */
  recordId?: string;
}

const NO_ACTIONS: readonly SwipeAction[] = [];
/** How far open the row has square corners. */
const SQUARE_AT = 0.2;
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
export function SwipeableRow({
  disabled = false,
  recordId,
  children,
  ...rowProps
}: SwipeableRowProps) {
  // Most rows are never moved. They do without the actions, which take longer to build than all the
  // rest, and can show another record as they are.
  const [row, setRow] = useState({ recordId, key: 0, isMoved: false });
  if (row.recordId !== recordId) {
    setRow({ recordId, key: row.isMoved ? row.key + 1 : row.key, isMoved: false });
  }
  if (disabled) return <SwipeCardRadiusProvider>{children}</SwipeCardRadiusProvider>;
  return (
    <ActiveRow
      key={row.key}
      {...rowProps}
      isMoved={row.isMoved}
      onMove={() => setRow((last) => (last.isMoved ? last : { ...last, isMoved: true }))}
    >
      {children}
    </ActiveRow>
  );
}

interface ActiveRowProps extends Omit<SwipeableRowProps, "disabled" | "recordId"> {
  isMoved: boolean;
  onMove: () => void;
}

function ActiveRow({
  children,
  leftActions = NO_ACTIONS,
  rightActions = NO_ACTIONS,
  peek = false,
  isMoved,
  onMove,
}: ActiveRowProps) {
  const { openSide, openTo, startClosing } = useOpenSide();
  const { offset, gesture, openRight, close } = useRowSlide({
    leftCount: leftActions.length,
    rightCount: rightActions.length,
    onDragStart: onMove,
    onOpen: (side) => {
      onMove();
      openTo(side);
      if (isPeeking.current) return;
      const actions = side === "left" ? leftActions : rightActions;
      if (actions.length === 1 && actions[0]) run(actions[0]);
      else haptics.tap();
    },
    onClose: startClosing,
  });
  const isPeeking = usePeek(peek, openRight, close);

  const run = async (action: SwipeAction) => {
    haptics.tap();
    if (action.confirm) {
      close();
      if (!(await confirm(action.confirm))) return;
      haptics.warning();
    }
    action.onPress();
    if (!action.confirm) close();
  };

  const pane = (side: RowSide, actions: readonly SwipeAction[]) =>
    isMoved &&
    actions.length > 0 && (
      <SwipePane
        side={side}
        actions={actions}
        isOpen={openSide === side}
        offset={offset}
        onPress={run}
      />
    );
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  const corners = useCorners(offset, leftActions.length, rightActions.length);
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View {...dragsAreNoPresses} collapsable={false} style={styles.frame}>
        {pane("left", leftActions)}
        {pane("right", rightActions)}
        <AnimatedView
          style={slide}
          // An open row only takes the press that closes it.
          pointerEvents={openSide ? "box-only" : "auto"}
          onStartShouldSetResponder={() => openSide !== null}
          onResponderRelease={close}
        >
          <SwipeActionsProvider value={spokenActions([...leftActions, ...rightActions], run)}>
            <SwipeCardRadiusProvider style={corners}>{children}</SwipeCardRadiusProvider>
          </SwipeActionsProvider>
        </AnimatedView>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ frame: { overflow: "hidden" } });

/** The card's corners, square on a side that is open. */
function useCorners(offset: SharedValue<number>, leftCount: number, rightCount: number) {
  // Without actions a side never opens, and any width will do.
  const leftSquareAt = SQUARE_AT * paneWidth(leftCount || 1);
  const rightSquareAt = SQUARE_AT * paneWidth(rightCount || 1);
  return useAnimatedStyle(() => {
    const left = interpolate(offset.value, [0, leftSquareAt], [CARD_RADIUS, 0], "clamp");
    const right = interpolate(-offset.value, [0, rightSquareAt], [CARD_RADIUS, 0], "clamp");
    return {
      borderTopLeftRadius: left,
      borderBottomLeftRadius: left,
      borderTopRightRadius: right,
      borderBottomRightRadius: right,
    };
  });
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

/**
 * The side that is open. It counts as open until the row has slid back, so that a second tap never
 * presses what comes to lie under the finger.
 */
function useOpenSide() {
  const [openSide, setOpenSide] = useState<RowSide | null>(null);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const openTo = (side: RowSide) => {
    clearTimeout(closing.current);
    setOpenSide(side);
  };
  const startClosing = () => {
    clearTimeout(closing.current);
    closing.current = setTimeout(() => setOpenSide(null), CLOSING_MS);
  };
  return { openSide, openTo, startClosing };
}

/** Gives whether the row is being opened by a peek, which must run no action. */
function usePeek(peek: boolean, openRow: () => void, closeRow: () => void) {
  const isPeeking = useRef(false);
  const open = useStableCallback(openRow);
  const close = useStableCallback(closeRow);
  useEffect(() => {
    if (!peek) return;
    let steps: ReturnType<typeof setTimeout>[] = [];
    const start = () => {
      // After a sleep, those of the last peek may be late.
      steps.forEach(clearTimeout);
      isPeeking.current = true;
      open();
      steps = [
        setTimeout(close, PEEK.openMs),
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
      close();
    };
  }, [peek, open, close]);
  return isPeeking;
}
