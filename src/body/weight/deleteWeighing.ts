import { deleteWeightEntry, getLatestWeightEntry } from "@/db/tables/weightEntries";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";

/** Deletes a weighing. A profile that has its weight from it goes back to the one before, if there is one. */
export function deleteWeighing(db: Database, id: string): Promise<void> {
  return useProfileStore.getState().update(db, async (tx, { weight_kg }) => {
    const latest = await getLatestWeightEntry(tx);
    await deleteWeightEntry(tx, id);
    if (latest?.id !== id || latest.weight_kg !== weight_kg) return null;
    const before = await getLatestWeightEntry(tx);
    return before && { weight_kg: before.weight_kg };
  });
}
