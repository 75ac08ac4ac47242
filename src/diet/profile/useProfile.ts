import { useEffect, useMemo } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { logFailure } from "@/platform/logFailure";
import type { Profile } from "@/records/profile";
import { useProfileStore } from "./useProfileStore";

export function useProfile() {
  const db = useDatabase();
  const profile = useProfileStore((state) => state.profile);
  const loading = useProfileStore((state) => state.loading);

  useEffect(() => {
    // The next screen that needs the profile tries again.
    const { load } = useProfileStore.getState();
    load(db).catch(logFailure("Reading the profile"));
  }, [db]);

  const actions = useMemo(() => {
    const { load, update, markSynced } = useProfileStore.getState();
    return {
      /** Reads the profile again. */
      load: () => load(db, { force: true }),
      update: (patch: Partial<Profile>) => update(db, patch),
      markSynced: () => markSynced(db),
    };
  }, [db]);
  return { profile, loading, ...actions };
}
