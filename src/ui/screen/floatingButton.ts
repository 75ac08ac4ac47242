import { Easing } from "react-native-reanimated";

/** The size of a floating button. */
export const FAB_SIZE = 56;

/** Between a floating button and the tab bar or the bottom of the screen. */
export const FAB_GAP = 16;

/** What stays free under the last row of a list, so that no floating button covers it. */
export const FAB_ROOM = FAB_GAP + FAB_SIZE + FAB_GAP;

/** How floating buttons and the tab bar slide. */
export const FAB_SLIDE_MS = 260;
export const FAB_SLIDE_EASING = Easing.bezier(0.23, 1, 0.32, 1);
