import type { Haptics } from "./haptics.types";

/** The signals played so far; a test empties the list when it starts. */
export const playedHaptics: (keyof Haptics)[] = [];

export const haptics: Haptics = {
  tap: () => void playedHaptics.push("tap"),
  tapMedium: () => void playedHaptics.push("tapMedium"),
  success: () => void playedHaptics.push("success"),
  warning: () => void playedHaptics.push("warning"),
};
