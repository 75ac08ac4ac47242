import { useAutoBackupStore } from "@/backup/useAutoBackupStore";
import { useArchiveStore } from "@/cloud/sync/useArchiveStore";
import { useSyncStore } from "@/cloud/sync/useSyncStore";
import { withMaintenanceBusy } from "@/cloud/sync/withMaintenanceBusy";
import {
  resetApp,
  resetDishesAndFoods,
  resetEventsAndSessions,
  resetLog,
  resetProfile,
  resetSettingsData,
} from "@/db/allData/resetApp";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { reloadProfile } from "@/diet/profile/reloadProfile";
import { useCarryOverStore } from "@/diet/targets/useCarryOverStore";
import { changeLanguage, resolveDeviceLanguage } from "@/i18n/i18n";
import { reloadReminders } from "@/notifications/schedule/reloadReminders";
import type { Database } from "@/platform/database/database.types";
import { files } from "@/platform/files/files";
import { useGestureActionStore } from "@/records/gestureActions";
import { useHintsStore } from "@/ui/help/hints";
import { useThemeStore } from "@/ui/theme/theme";
import { renewSystemFoods } from "./renewSystemFoods";
import { runFollowUps } from "./runFollowUps";

export type ResetScope = "hints" | "profile" | "log" | "dishes" | "events" | "settings" | "app";

/** Erases a part of what this device holds, or rejects and erases nothing. */
export async function resetData(db: Database, scope: ResetScope): Promise<void> {
  const { erase, followUps } = RESETS[scope];
  // What follows belongs to it: a sync that waits would begin with what is known about the old data.
  const reset = async () => {
    await erase?.(db);
    await runFollowUps(followUps.map((followUp) => () => followUp(db)));
  };
  await (erase ? withMaintenanceBusy(reset) : reset());
}

type Step = (db: Database) => unknown;

const resetHints = () => useHintsStore.getState().reset();
const forgetArchiving = () => useArchiveStore.getState().reset();
const reloadBasket = (db: Database) => useSimulationBasketStore.getState().hydrate(db);
/** A basket that seems just emptied would take the place of the cloud's at the next sync. */
const forgetBasketChange = () => useSimulationBasketStore.getState().setLastModifiedAt(null);
const deletePlanFiles = () => files.remove("documents", "training-plans");

const resetSettingsStores: Step[] = [
  () => useThemeStore.setState({ theme: "system", accentColor: null }),
  () => useGestureActionStore.getState().reset(),
  () => useAutoBackupStore.getState().reset(),
  () => useCarryOverStore.setState({ enabled: true }),
  () => changeLanguage(resolveDeviceLanguage()),
];

const RESETS: Record<ResetScope, { erase?: (db: Database) => Promise<void>; followUps: Step[] }> = {
  hints: { followUps: [resetHints] },
  profile: { erase: resetProfile, followUps: [reloadProfile] },
  log: { erase: resetLog, followUps: [forgetArchiving] },
  dishes: { erase: resetDishesAndFoods, followUps: [reloadBasket, renewSystemFoods] },
  events: { erase: resetEventsAndSessions, followUps: [reloadReminders, deletePlanFiles] },
  settings: {
    erase: resetSettingsData,
    followUps: [...resetSettingsStores, reloadProfile],
  },
  app: {
    erase: resetApp,
    followUps: [
      // At once: after a reset that is cut short, the next sync must still bring the cloud's copy.
      () => useSyncStore.getState().reset(),
      reloadBasket,
      forgetBasketChange,
      reloadReminders,
      reloadProfile,
      forgetArchiving,
      resetHints,
      ...resetSettingsStores,
      renewSystemFoods,
      deletePlanFiles,
    ],
  },
};
