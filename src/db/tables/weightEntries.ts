import { insertWeightEntryRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow, updateRows } from "@/db/rows/updateRow";
import type { Database, RunResult } from "@/platform/database/database.types";
import type { WeightEntryRow } from "@/records/rows.types";
import { nowIso } from "@/values/dates";

/** The newest first. */
export function getWeightHistory(db: Database, limit = 10): Promise<WeightEntryRow[]> {
  return db.all(
    `SELECT * FROM weight_entries WHERE deleted_at IS NULL
     ORDER BY date DESC, rowid DESC LIMIT ?`,
    [limit],
  );
}

export async function getLatestWeightEntry(db: Database): Promise<WeightEntryRow | null> {
  const [latest] = await getWeightHistory(db, 1);
  return latest ?? null;
}

export type DatedWeight = Pick<WeightEntryRow, "date" | "weight_kg">;

/** The oldest first. */
export function getWeightRange(db: Database, from: string, to: string): Promise<DatedWeight[]> {
  return db.all(
    `SELECT date, weight_kg FROM weight_entries
     WHERE date BETWEEN ? AND ? AND deleted_at IS NULL ORDER BY date, rowid`,
    [from, to],
  );
}

export function getDeletedWeightEntries(db: Database): Promise<WeightEntryRow[]> {
  return db.all("SELECT * FROM weight_entries WHERE deleted_at IS NOT NULL");
}

export type Weighing = DatedWeight &
  Pick<WeightEntryRow, "muscle_pct" | "fat_pct" | "visceral_fat_pct">;

/** Changes no row when there is one with this id, even a deleted one. */
export function insertWeightEntry(
  db: Database,
  weighing: Weighing & Pick<WeightEntryRow, "id">,
): Promise<RunResult> {
  const now = nowIso();
  const row = { ...weighing, created_at: now, updated_at: now };
  return insertWeightEntryRow(db, row, { onConflict: "ignore" });
}

export function updateWeightEntry(
  db: Database,
  id: string,
  { date, weight_kg, muscle_pct, fat_pct, visceral_fat_pct }: Weighing,
): Promise<RunResult> {
  return updateRow(db, "weight_entries", id, {
    date,
    weight_kg,
    muscle_pct,
    fat_pct,
    visceral_fat_pct,
  });
}

export function deleteWeightEntry(db: Database, id: string): Promise<RunResult> {
  return softDelete(db, "weight_entries", "id = ?", [id]);
}

/** Gives the ids of the entries that it deleted, for `restoreWeightEntries`. */
export function clearAllWeightEntries(db: Database): Promise<string[]> {
  return db.transaction(async (tx) => {
    const rows = await tx.all<{ id: string }>(
      "SELECT id FROM weight_entries WHERE deleted_at IS NULL",
    );
    await softDelete(tx, "weight_entries", "deleted_at IS NULL");
    return rows.map(({ id }) => id);
  });
}

export async function restoreWeightEntries(
  db: Database,
  ids: readonly string[],
): Promise<RunResult | null> {
  if (ids.length === 0) return null;
  const isRestored = "id IN (SELECT value FROM json_each(?))";
  return updateRows(db, "weight_entries", { deleted_at: null }, isRestored, [JSON.stringify(ids)]);
}
