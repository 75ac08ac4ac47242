import { AccessibilityInfo, type View } from "react-native";

/** Lets a screen reader go on from there, where it would have lost its place. */
export function moveFocus(element: View | null): void {
  if (element) AccessibilityInfo.sendAccessibilityEvent(element, "focus");
}
