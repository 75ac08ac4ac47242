import { useSafeAreaInsets } from "react-native-safe-area-context";

/** The tab bar's height above the bottom safe area. */
export const TAB_BAR_HEIGHT = 68;
const TAB_BAR_BOTTOM_MARGIN = 0;

/** The room that the tab bar takes at the bottom of a tab's screen. */
export function useTabBarInset(): number {
  return TAB_BAR_HEIGHT + TAB_BAR_BOTTOM_MARGIN + useSafeAreaInsets().bottom;
}

export function tabContentPadding(inset: number, extra: number) {
  return { paddingBottom: inset + extra };
}
