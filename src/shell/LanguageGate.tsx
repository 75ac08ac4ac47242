import * as SplashScreen from "expo-splash-screen";
import { type ReactNode, useEffect, useState } from "react";
import { View } from "react-native";
import { useStoredSession } from "@/cloud/account/session";
import { useArchiveTrigger } from "@/cloud/sync/useArchiveTrigger";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { useCarryOverStore } from "@/diet/targets/useCarryOverStore";
import { usePlannedKcalStore } from "@/diet/targets/usePlannedKcalStore";
import { useSystemFoodsSync } from "@/food/library/useSystemFoodsSync";
import { changeLanguage, i18n, resolveDeviceLanguage } from "@/i18n/i18n";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { useCutNudgeReminderSync } from "@/notifications/schedule/useCutNudgeReminderSync";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { useGestureActionStore } from "@/records/gestureActions";
import type { Profile } from "@/records/profile";
import { useHintsStore } from "@/ui/help/hints";
import { useThemeStore } from "@/ui/theme/theme";
import { useSyncNeededCheck } from "./autoSync/useSyncNeededCheck";
import { applyCachedOverrides } from "./remoteConfig/remoteConfig";
import { runLateSteps, runStartUpSteps } from "./runStartUpSteps";
import { usePlayInAppUpdate } from "./updates/usePlayInAppUpdate";
import { useWhatsNewStore } from "./updates/useWhatsNewStore";
import { useAppActivation } from "./useAppActivation";

/** What the first screen and the start-up steps read at once. */
const storesToRestore = [
  useThemeStore,
  useCarryOverStore,
  useGestureActionStore,
  usePlannedKcalStore,
  useHintsStore,
  useNotificationStore,
  useWhatsNewStore,
  useSimulationBasketStore,
  useStoredSession,
];

/** Even a slow phone then shows the first screen with its data. */
const SETTLED_AFTER_MS = 4000;

/** Holds the screens back until the app speaks the user's language, and starts what runs beside them. */
export function LanguageGate({ children }: { children: ReactNode }) {
  const db = useDatabase();
  const [opened, setOpened] = useState<{ profile: Profile | null } | null>(null);
  const isReady = opened !== null;
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    prepareStart(db).then((profile) => setOpened({ profile }));
  }, [db]);

  // An effect of the gate runs after those of the first screen, which so reads its data first.
  useEffect(() => {
    if (!opened) return;
    SplashScreen.hide();
    runStartUpSteps({ db, profile: opened.profile });
    const timer = setTimeout(() => setIsSettled(true), SETTLED_AFTER_MS);
    return () => clearTimeout(timer);
  }, [db, opened]);

  // What takes long would hold the first screen up: it shares its thread and its database.
  useEffect(() => {
    if (isSettled) runLateSteps(db);
  }, [db, isSettled]);

  useSystemFoodsSync(db, isReady);
  useCutNudgeReminderSync(db);
  const checkForSync = useSyncNeededCheck(isSettled);
  useArchiveTrigger(db, isSettled);
  usePlayInAppUpdate(isReady);
  useAppActivation(checkForSync);

  return isReady ? children : <View className="flex-1 bg-background" />;
}

/** Gives the profile, or null when it could not be read: the app then starts without it. */
async function prepareStart(db: Database): Promise<Profile | null> {
  const { load: loadPhases } = useDeficitPhasesStore.getState();
  const reading = Promise.all([
    readProfile(db),
    // Without them the first target on screen would be one without the cut.
    loadPhases(db).catch(logFailure("Reading the cut")),
  ]);
  // The database works meanwhile.
  applyCachedOverrides();
  const [profile] = await reading;
  const language = profile?.language ?? resolveDeviceLanguage();
  if (language !== i18n.language) {
    await changeLanguage(language).catch(logFailure("Changing the language"));
  }
  await Promise.all(storesToRestore.map((store) => store.restored));
  return profile;
}

/** The first screen finds it in the store. */
async function readProfile(db: Database): Promise<Profile | null> {
  try {
    await useProfileStore.getState().load(db);
    return useProfileStore.getState().profile;
  } catch (error) {
    logFailure("Reading the profile")(error);
    return null;
  }
}
