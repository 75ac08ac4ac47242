import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
} from "expo-haptics";
import type { Haptics } from "./haptics.types";

export const haptics: Haptics = {
  tap: () => play(impactAsync(ImpactFeedbackStyle.Light)),
  tapMedium: () => play(impactAsync(ImpactFeedbackStyle.Medium)),
  success: () => play(notificationAsync(NotificationFeedbackType.Success)),
  warning: () => play(notificationAsync(NotificationFeedbackType.Warning)),
};

function play(signal: Promise<void>) {
  signal.catch(() => {});
}
