import { useEffect } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { logFailure } from "@/platform/logFailure";
import type { DeficitPhaseRow } from "@/records/rows.types";
import { useDeficitPhasesStore } from "./useDeficitPhasesStore";

export function useDeficitPhases(): DeficitPhaseRow[] {
  const db = useDatabase();
  useEffect(() => {
    // The next screen that needs the phases tries again.
    const { load } = useDeficitPhasesStore.getState();
    load(db).catch(logFailure("Reading the phases of the cut"));
  }, [db]);
  return useDeficitPhasesStore((state) => state.phases);
}
