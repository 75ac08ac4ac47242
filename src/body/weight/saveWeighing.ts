import {
  getLatestWeightEntry,
  insertWeightEntry,
  restoreWeightEntries,
  updateWeightEntry,
  type Weighing,
} from "@/db/tables/weightEntries";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";

/** Saves a weighing, also in place of itself or of a deleted one. The profile follows the newest. */
export function saveWeighing(db: Database, id: string, weighing: Weighing): Promise<void> {
  return useProfileStore.getState().update(db, async (tx) => {
    const { changes } = await insertWeightEntry(tx, { id, ...weighing });
    if (changes === 0) {
      await updateWeightEntry(tx, id, weighing);
      await restoreWeightEntries(tx, [id]);
    }
    const latest = await getLatestWeightEntry(tx);
    return latest?.id === id ? { weight_kg: weighing.weight_kg } : null;
  });
}
