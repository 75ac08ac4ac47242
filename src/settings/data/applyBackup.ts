import type { BackupFile } from "@/backup/backupFile";
import {
  type AutoBackupSettings,
  isAutoBackupInterval,
  isCategoryList,
  useAutoBackupStore,
} from "@/backup/useAutoBackupStore";
import { archiveOnce } from "@/cloud/sync/archiveOnce";
import { useSyncStore } from "@/cloud/sync/useSyncStore";
import { withMaintenanceBusy } from "@/cloud/sync/withMaintenanceBusy";
import { importAllData } from "@/db/allData/importAllData";
import { claimOrphanedRows } from "@/db/sync/syncedRows";
import { getActivePlan, listPlans } from "@/db/tables/trainingPlans";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { reloadProfile } from "@/diet/profile/reloadProfile";
import { type Language, SUPPORTED_LANGUAGES } from "@/i18n/i18n";
import { reloadReminders } from "@/notifications/schedule/reloadReminders";
import { scheduleReminder } from "@/notifications/schedule/scheduleReminder";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { DataCategory } from "@/records/dataCategories";
import { GESTURE_ACTIONS, GESTURES, useGestureActionStore } from "@/records/gestureActions";
import { deleteAttachments } from "@/training/plans/attachments/pickAttachments";
import { ensureTrainingPlanReminder } from "@/training/plans/lifecycle/planReminder";
import { useThemeStore } from "@/ui/theme/theme";
import { nowIso } from "@/values/dates";
import { isObject } from "@/values/parseObject";
import { renewSystemFoods } from "./renewSystemFoods";
import { runFollowUps } from "./runFollowUps";

/**
 * Replaces the chosen parts of the data with those of a backup, or rejects and changes nothing. Gives
 * the language of a profile that was restored.
 */
export async function applyBackup(
  db: Database,
  backup: BackupFile,
  categories: readonly DataCategory[],
  userId: string | null,
): Promise<{ language: Language | null }> {
  const withAny = (...wanted: DataCategory[]) =>
    wanted.some((category) => categories.includes(category));
  const changesReminders = withAny("mealReminders", "trainingPlans");

  await withMaintenanceBusy(async () => {
    const plansBefore = await listPlans(db);
    // Old as they are, the records would pass for ones that the cloud has.
    useSyncStore.getState().forgetSent();
    await importAllData(db, backup, categories);
    // A sync that waits must not begin with what is known about the old data.
    await runFollowUps([
      () => deleteFilesOfGone(plansBefore, db),
      () => userId && claimOrphanedRows(db, userId),
      () => reloadBasket(db, withAny("log")),
      () => withAny("profile") && reloadProfile(db),
      () => withAny("foods") && renewSystemFoods(db),
      () => withAny("theme") && restoreAppearance(backup),
      () => withAny("reminders") && restoreAutoBackup(backup),
      // Otherwise the log on this phone may be the only one there is.
      () => withAny("log") && backup.entries && archiveOnce(db, { force: true }),
    ]);
  });
  // The user may be asked for a permission, for which no sync should wait.
  if (changesReminders) await restoreReminders(db).catch(logFailure("Restoring reminders"));
  const language = SUPPORTED_LANGUAGES.find((known) => known === backup.profile?.language);
  return { language: (withAny("profile") && language) || null };
}

async function deleteFilesOfGone(plansBefore: readonly { id: string }[], db: Database) {
  const kept = new Set((await listPlans(db)).map(({ id }) => id));
  for (const { id } of plansBefore) if (!kept.has(id)) await deleteAttachments(id);
}

/** Restored items are the newest basket: a sync would replace them by those of the cloud otherwise. */
async function reloadBasket(db: Database, isRestored: boolean): Promise<void> {
  await useSimulationBasketStore.getState().hydrate(db);
  const { items, setLastModifiedAt } = useSimulationBasketStore.getState();
  if (isRestored && items.length > 0) setLastModifiedAt(nowIso());
}

const THEMES = ["light", "dark", "system"] as const;

function restoreAppearance({ theme, gestures }: BackupFile): void {
  const knownTheme = THEMES.find((known) => known === theme);
  if (knownTheme) useThemeStore.getState().setTheme(knownTheme);
  if (!isObject(gestures)) return;
  for (const gesture of GESTURES) {
    const action = GESTURE_ACTIONS.find(({ key }) => key === gestures[gesture]);
    if (action) useGestureActionStore.setState({ [gesture]: action.key });
  }
}

/** The time of the last backup is that of this phone's files. */
function restoreAutoBackup({ autoBackup }: BackupFile): void {
  if (!isObject(autoBackup)) return;
  const { enabled, interval, categories } = autoBackup;
  const restored: Partial<AutoBackupSettings> = {};
  if (typeof enabled === "boolean") restored.enabled = enabled;
  if (isAutoBackupInterval(interval)) restored.interval = interval;
  if (isCategoryList(categories)) restored.categories = categories;
  useAutoBackupStore.setState(restored);
}

async function restoreReminders(db: Database): Promise<void> {
  // The reminder of the plan that runs may belong to the part that was not chosen.
  const plan = await getActivePlan(db);
  if (plan) await ensureTrainingPlanReminder(db, plan);
  await reloadReminders(db);
  const enabled = useReminderStore.getState().reminders.filter((reminder) => reminder.enabled);
  await Promise.all(enabled.map(scheduleReminder));
}
