import { useCallback, useEffect, useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useProfileStore } from "@/diet/profile/useProfileStore";

/** Whether the profile is the user's own yet. A reload changes nothing about that. */
export function useProfileStatus() {
  const db = useDatabase();
  const isLoaded = useProfileStore((state) => state.initialized);
  const [hasFailed, setHasFailed] = useState(false);
  const load = useCallback(async () => {
    setHasFailed(false);
    await useProfileStore
      .getState()
      .load(db)
      .catch(() => setHasFailed(true));
  }, [db]);
  useEffect(() => {
    load();
  }, [load]);
  return { isLoaded, hasFailed: hasFailed && !isLoaded, retry: load };
}
