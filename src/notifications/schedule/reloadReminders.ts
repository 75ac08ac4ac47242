import type { Database } from "@/platform/database/database.types";
import { reconcileReminderNotifications } from "./reconcileReminderNotifications";
import { useReminderStore } from "./useReminderStore";

/** For after other changes of the database: reminders that are gone or off don't ring any more. */
export async function reloadReminders(db: Database): Promise<void> {
  await useReminderStore.getState().hydrate(db);
  await reconcileReminderNotifications(useReminderStore.getState().reminders);
}
