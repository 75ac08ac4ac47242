import { ensureLocalNotificationsReady } from "@/notifications/ensureLocalNotificationsReady";
import { logFailure } from "@/platform/logFailure";
import { notifications } from "@/platform/notifications";
import { appwrite } from "../appwrite";
import { registerPushTarget, unregisterPushTarget } from "./accountCalls";
import { usePushTargetStore } from "./usePushTargetStore";

/** Tells the account where to send push messages, or no longer to send any. Never rejects. */
export function syncPushTargetForSession(isSignedIn: boolean): Promise<void> {
  // The next start or sign-in tries again.
  return (isSignedIn ? register() : unregister()).catch(logFailure("Setting up push messages"));
}

async function register(): Promise<void> {
  if (!(await ensureLocalNotificationsReady())) return;
  const token = await notifications.pushToken();
  await usePushTargetStore.restored;
  const { targetId, setTargetId } = usePushTargetStore.getState();
  const id = targetId ?? (await appwrite()).ID.unique();
  await registerPushTarget(id, token);
  setTargetId(id);
}

async function unregister(): Promise<void> {
  await usePushTargetStore.restored;
  const { targetId, setTargetId } = usePushTargetStore.getState();
  if (!targetId) return;
  await unregisterPushTarget(targetId);
  setTargetId(null);
}
