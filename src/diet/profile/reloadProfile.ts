import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import type { Database } from "@/platform/database/database.types";
import { useProfileStore } from "./useProfileStore";

/** For after a sync, an import or a reset: shows what became of the profile and of the cut. */
export async function reloadProfile(db: Database): Promise<void> {
  await Promise.all([
    useProfileStore.getState().load(db, { force: true }),
    useDeficitPhasesStore.getState().load(db, { force: true }),
  ]);
}
