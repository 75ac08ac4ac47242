import type { AccessibilityActionEvent } from "react-native";

/** For an element that shows an amount: screen readers step it up (1) and down (-1). */
export function adjustable(onStep: (direction: 1 | -1) => void) {
  return {
    accessible: true,
    role: "slider",
    accessibilityActions: ACTIONS,
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      onStep(nativeEvent.actionName === "increment" ? 1 : -1),
  } as const;
}

const ACTIONS = [{ name: "increment" }, { name: "decrement" }];
