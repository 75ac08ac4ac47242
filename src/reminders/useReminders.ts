import { useCallback, useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getMealTags } from "@/db/tables/mealTags";
import { hasNotificationPermission } from "@/notifications/ensureLocalNotificationsReady";
import { scheduleReminderById } from "@/notifications/schedule/scheduleReminderById";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import { appState } from "@/platform/appState";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { isCutNudgeReminder, isExpiredOneOff, type Reminder } from "@/records/reminder";
import { showToast } from "@/ui/overlays/ToastHost";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";

/** The reminders, read anew when the screen opens, and what its list does with them. */
export function useReminders() {
  const db = useDatabase();
  const { t } = useTranslation();
  const { reminders, isLoaded, hydrate, removeReminder, setReminderEnabled } = useReminderStore();
  // With `db` itself no table is followed: the list keeps its order while the screen is open.
  const load = useCallback(() => hydrate(db), [db, hydrate]);
  const { status, reload } = useLiveRead(load);
  /** Whether a reminder is on that cannot ring. */
  const [lacksPermission, setLacksPermission] = useState(false);

  useEffect(() => {
    if (!isLoaded) return;
    const check = () => {
      hasNotificationPermission().then((isPermitted) => {
        const isOneOn = useReminderStore.getState().reminders.some(wasPermissionAskedFor);
        setLacksPermission((lacked) => !isPermitted && (lacked || isOneOn));
      }, logFailure("Reading the permission for notifications"));
    };
    check();
    // The user may have been to the system's settings.
    return appState.onActivate(check);
  }, [isLoaded]);

  const toggle = useCallback(
    async (reminder: Reminder, enabled: boolean) => {
      const obstacle = enabled && (await findObstacle(db, reminder));
      if (obstacle) {
        showToast(t(obstacle));
        return;
      }
      await setReminderEnabled(db, reminder.id, enabled);
      if (enabled && !(await scheduleReminderById(db, reminder.id))) setLacksPermission(true);
    },
    [db, t, setReminderEnabled],
  );

  const onLacksPermission = useCallback(() => setLacksPermission(true), []);

  const remove = useCallback(
    ({ id }: Reminder) => {
      removeReminder(db, id).catch(tellSaveFailure("Deleting a reminder"));
    },
    [db, removeReminder],
  );

  return {
    // What was read earlier is still worth showing when reading it again fails.
    status: isLoaded ? "loaded" : status,
    reminders,
    lacksPermission,
    onLacksPermission,
    load: reload,
    toggle,
    remove,
  };
}

/** The built-in reminder is on before the user was ever asked. */
function wasPermissionAskedFor(reminder: Reminder): boolean {
  return reminder.enabled && !isCutNudgeReminder(reminder);
}

/** Why a reminder would never ring if it were switched on. */
async function findObstacle(db: Database, reminder: Reminder) {
  if (isExpiredOneOff(reminder)) return "notifications.pastDateError";
  const { conditionTagId } = reminder;
  if (conditionTagId === null) return null;
  const isTagLive = (await getMealTags(db)).some(({ id }) => id === conditionTagId);
  return isTagLive ? null : "notifications.conditionalTagRequired";
}
