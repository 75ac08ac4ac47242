import { notifications } from "@/platform/notifications/notifications";

/** Gives whether notifications can be shown; asks the user for permission while there is none. */
export async function ensureLocalNotificationsReady(): Promise<boolean> {
  await ensureChannel();
  return ensurePermission();
}

export function ensureChannel(): Promise<void> {
  return notifications.ensureChannel("Fenmora");
}

async function ensurePermission(): Promise<boolean> {
  return (await hasNotificationPermission()) || notifications.requestPermission();
}

/** Never asks the user. */
export function hasNotificationPermission(): Promise<boolean> {
  return notifications.isPermitted();
}
