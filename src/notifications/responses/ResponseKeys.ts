import type { NotificationResponse } from "@/platform/notifications/notifications.types";

/** Tells apart responses that the phone delivers more than once. */
export class ResponseKeys {
  private readonly keys = new Set<string>();

  /** Whether the response was not given before. */
  add({ action, notification }: NotificationResponse): boolean {
    const key = [notification.identifier, notification.deliveredAtMs, action].join("|");
    const isNew = !this.keys.has(key);
    this.keys.add(key);
    return isNew;
  }
}
