import { useRootNavigationState } from "expo-router";
import { useEffect } from "react";
import {
  handleLaunchNotificationResponse,
  markNavigationReady,
} from "@/notifications/responses/initNotificationListeners";
import { logFailure } from "@/platform/logFailure";

/** Opens what the notification that launched the app asks for. Belongs beside the screens. */
export function NotificationLaunchHandler() {
  const isNavigationReady = Boolean(useRootNavigationState()?.key);
  useEffect(() => {
    if (!isNavigationReady) return;
    markNavigationReady();
    handleLaunchNotificationResponse().catch(logFailure("handleLaunchNotificationResponse"));
  }, [isNavigationReady]);
  return null;
}
