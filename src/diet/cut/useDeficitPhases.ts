import { useEffect } from "react";
import { useDatabase } from "@/db/DatabaseProvider";
import type { DeficitPhaseRow } from "@/records/rows.types";
import { useDeficitPhasesStore } from "./useDeficitPhasesStore";

export function useDeficitPhases(): DeficitPhaseRow[] {
  const db = useDatabase();
  useEffect(() => {
    // The next screen that needs the phases tries again.
    const { load } = useDeficitPhasesStore.getState();
    load(db).catch((error) => console.warn("useDeficitPhases: load failed", error));
  }, [db]);
  return useDeficitPhasesStore((state) => state.phases);
}
