import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback, useEffect } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useToday } from "@/diet/day/useToday";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";

/** Reads the profile at each visit, and lets the running cut follow it and the calendar. */
export function useProfileUpkeep(): void {
  const db = useDatabase();
  const today = useToday();
  const profile = useProfileStore((state) => state.profile);
  // Until then the profile holds nothing but defaults.
  const isLoaded = useProfileStore((state) => state.initialized);

  useFocusEffect(
    useCallback(() => {
      const { load } = useProfileStore.getState();
      load(db, { force: true })
        .then(() => letCutFollow(db))
        .catch(logFailure("Reading the profile"));
    }, [db]),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new day may begin or end a pause.
  useEffect(() => {
    if (isLoaded) void letCutFollow(db);
  }, [db, profile, today, isLoaded]);
}

async function letCutFollow(db: Database): Promise<void> {
  const { profile } = useProfileStore.getState();
  const { reconcile } = useDeficitPhasesStore.getState();
  await reconcile(db, profile).catch(logFailure("Letting the cut follow the profile"));
}
