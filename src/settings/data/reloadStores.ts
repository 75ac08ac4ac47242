import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { syncSystemFoods } from "@/food/library/syncSystemFoods";
import { activeLanguage } from "@/i18n/i18n";
import { reconcileReminderNotifications } from "@/notifications/schedule/reconcileReminderNotifications";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import type { Database } from "@/platform/database/database.types";
import { useWhatsNewStore } from "@/shell/updates/useWhatsNewStore";

export async function reloadProfile(db: Database): Promise<void> {
  await Promise.all([
    useProfileStore.getState().load(db, { force: true }),
    useDeficitPhasesStore.getState().load(db, { force: true }),
  ]);
}

/** Those that are gone don't ring any more. */
export async function reloadReminders(db: Database): Promise<void> {
  await useReminderStore.getState().hydrate(db);
  await reconcileReminderNotifications(useReminderStore.getState().reminders);
}

/** A built-in food that the user had changed was one of their own, and has gone with those. */
export function renewSystemFoods(db: Database): Promise<void> {
  useWhatsNewStore.getState().setSystemFoodsStamp("");
  return syncSystemFoods(db, activeLanguage());
}
