import { logFailure } from "@/platform/logFailure";
import { notifications } from "@/platform/notifications/notifications";
import type { ResponseListener } from "@/platform/notifications/notifications.types";
import { handleTrainingPlanResponse } from "./handleTrainingPlanResponse";
import { ResponseKeys } from "./ResponseKeys";

let isNavigationReady = false;
const routedResponses = new ResponseKeys();

/**
 * `onAny` hears of everything that arrives or is answered, `onResponse` gets the answers. Returns
 * the function that stops listening.
 */
export function initNotificationListeners(
  onAny?: () => void,
  onResponse?: ResponseListener,
): () => void {
  notifications.showWhileAppIsOpen();
  const stopResponses = notifications.onResponse((response) => {
    // What arrives earlier launched the app and is routed by `handleLaunchNotificationResponse`.
    if (isNavigationReady && routedResponses.add(response)) {
      handleTrainingPlanResponse(response).catch(logFailure("handleTrainingPlanResponse"));
    }
    onResponse?.(response);
    onAny?.();
  });
  const stopDeliveries = notifications.onDelivered(() => onAny?.());
  return () => {
    stopResponses();
    stopDeliveries();
  };
}

/** To be called once the screens can be navigated. */
export function markNavigationReady(): void {
  isNavigationReady = true;
}

/** Opens what the tap that launched the app asks for. */
export async function handleLaunchNotificationResponse(): Promise<void> {
  const response = notifications.lastResponse();
  if (!response || !routedResponses.add(response)) return;
  await handleTrainingPlanResponse(response);
  notifications.clearLastResponse();
}
