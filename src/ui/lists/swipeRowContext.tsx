import { createContext, type ReactNode, useContext } from "react";
import type { AccessibilityProps, ViewStyle } from "react-native";
import type { AnimatedStyle } from "react-native-reanimated";

type CardRadiusStyle = AnimatedStyle<ViewStyle>;
type ActionProps = Pick<AccessibilityProps, "accessibilityActions" | "onAccessibilityAction">;

const RadiusContext = createContext<CardRadiusStyle | undefined>(undefined);
const ActionsContext = createContext<ActionProps>({});

export function SwipeCardRadiusProvider({
  style,
  children,
}: {
  style?: CardRadiusStyle;
  children: ReactNode;
}) {
  return <RadiusContext.Provider value={style}>{children}</RadiusContext.Provider>;
}

/**
 * The corners of a card in a swipeable row, square where the row is open. It comes last among the
 * card's styles. Undefined outside such a row.
 */
export function useSwipeCardRadius(): CardRadiusStyle | undefined {
  return useContext(RadiusContext);
}

export const SwipeActionsProvider = ActionsContext.Provider;

/** For the element that a screen reader stops at in a swipeable row: offers the row's actions. */
export function useSwipeActions(): ActionProps {
  return useContext(ActionsContext);
}
