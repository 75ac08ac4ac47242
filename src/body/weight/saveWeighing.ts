import {
  getLatestWeightEntry,
  insertWeightEntry,
  restoreWeightEntries,
  updateWeightEntry,
} from "@/db/weightEntries";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { getAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import type { WeightEntryRow } from "@/records/rows.types";

type Weighing = Pick<
  WeightEntryRow,
  "id" | "date" | "weight_kg" | "muscle_pct" | "fat_pct" | "visceral_fat_pct"
>;

/** Saves a weighing, also in place of itself or of a deleted one. The profile follows the newest. */
export function saveWeighing(db: Database, weighing: Weighing): Promise<void> {
  const { id, weight_kg } = weighing;
  return useProfileStore.getState().update(db, async (tx) => {
    const { changes } = await insertWeightEntry(tx, { ...weighing, user_id: getAccountId() });
    if (changes === 0) {
      await updateWeightEntry(tx, id, weighing);
      await restoreWeightEntries(tx, [id]);
    }
    const latest = await getLatestWeightEntry(tx);
    return latest?.id === id ? { weight_kg } : null;
  });
}
