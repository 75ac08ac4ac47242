import { insertWeightEntry, updateWeightEntry } from "@/db/tables/weightEntries";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import type { WeightEntryRow } from "@/records/rows.types";
import { todayISO } from "@/values/dates";

const ID_PREFIX = "intervals-weight-";

/**
 * Saves a weight from elsewhere as today's, in place of one that came before, and in the profile. One
 * that the user has deleted today stays deleted: the profile follows all the same.
 */
export function saveImportedWeight(db: Database, weightKg: number): Promise<void> {
  const date = todayISO();
  const id = ID_PREFIX + date;
  const weighing = {
    date,
    weight_kg: weightKg,
    muscle_pct: null,
    fat_pct: null,
    visceral_fat_pct: null,
  };
  return useProfileStore.getState().update(db, async (tx) => {
    const { changes } = await insertWeightEntry(tx, { id, ...weighing });
    if (changes === 0) await updateWeightEntry(tx, id, weighing);
    return { weight_kg: weightKg };
  });
}

export function isImportedWeight({ id }: WeightEntryRow): boolean {
  return id.startsWith(ID_PREFIX);
}
