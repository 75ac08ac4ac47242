import { useEffect } from "react";
import { runAutoBackupIfDue } from "@/backup/runAutoBackupIfDue";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useUIStore } from "@/diet/day/useUIStore";
import { resumeReminders } from "@/notifications/schedule/startReminders";
import { appState } from "@/platform/appState";
import { logFailure } from "@/platform/logFailure";
import { todayISO } from "@/values/dates";

/** Starts what each return to the app needs. */
export function useAppActivation(checkForSync: () => Promise<void>): void {
  const db = useDatabase();
  useEffect(() => {
    followToday();
    return appState.onActivate(() => {
      followToday();
      runAutoBackupIfDue(db);
      resumeReminders().catch(logFailure("resumeReminders"));
      checkForSync();
    });
  }, [db, checkForSync]);
}

/** Older than any screen: the phone may load the app's code days before it shows one. */
let lastToday = todayISO();

/** On a new day, moves the Today screen along if it showed the day that was today. */
function followToday() {
  const today = todayISO();
  const { currentDate, setCurrentDate } = useUIStore.getState();
  if (today !== lastToday && currentDate === lastToday) setCurrentDate(today);
  lastToday = today;
}
