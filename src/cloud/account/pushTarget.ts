import { ensureLocalNotificationsReady } from "@/notifications/ensureLocalNotificationsReady";
import { logFailure } from "@/platform/logFailure";
import { notifications } from "@/platform/notifications/notifications";
import { appwrite } from "../appwrite";
import { registerPushTarget, unregisterPushTarget } from "./accountCalls";
import { usePushTargetStore } from "./usePushTargetStore";

/**
 * Tells the account where to send push messages, or no longer to send any. Never rejects: the next
 * start or sign-in tries again.
 */
export async function syncPushTargetForSession(isSignedIn: boolean): Promise<void> {
  if (isSignedIn) await register().catch(logFailure("Registering for push messages"));
  // After a log-out the service refuses it, and has forgotten the phone with the session.
  else await unregister().catch(() => {});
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
