import { ensureInternalReminders } from "@/db/tables/reminders";
import { refreshNotificationCenter } from "@/notifications/center/refreshNotificationCenter";
import type { Database } from "@/platform/database/database.types";
import { reconcileReminderNotifications } from "./reconcileReminderNotifications";
import {
  renewReminderNotifications,
  repairReminderNotifications,
} from "./repairReminderNotifications";
import { useReminderStore } from "./useReminderStore";

/**
 * Once per start. The centre comes before past one-offs are switched off: it leaves out what is
 * off, and a one-off may have rung while the app was closed.
 */
export async function startReminders(db: Database): Promise<void> {
  const { hydrate, disableExpiredOneOffs } = useReminderStore.getState();
  await ensureInternalReminders(db);
  await hydrate(db);
  await refreshNotificationCenter();
  await disableExpiredOneOffs(db);
  await reconcileReminderNotifications(useReminderStore.getState().reminders);
  await renewReminderNotifications();
}

/** On each return to the app. */
export async function resumeReminders(): Promise<void> {
  await refreshNotificationCenter();
  await repairReminderNotifications();
}
