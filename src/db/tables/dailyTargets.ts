import { insertDailyTargetRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import type { Database, RunResult } from "@/platform/database/database.types";
import type { DailyTargetRow } from "@/records/rows.types";

type DayTarget = Pick<DailyTargetRow, "kcal_target" | "protein_g" | "fat_g" | "carbs_g">;

/** The targets that the user set for one date in place of the computed ones. */
export function getDayTarget(db: Database, date: string): Promise<DayTarget | null> {
  return db.first(
    `SELECT kcal_target, protein_g, fat_g, carbs_g FROM daily_targets
     WHERE date = ? AND deleted_at IS NULL`,
    [date],
  );
}

export function getDailyTargetsRange(
  db: Database,
  from: string,
  to: string,
): Promise<Pick<DailyTargetRow, "date" | "kcal_target" | "protein_g" | "carbs_g">[]> {
  return db.all(
    `SELECT date, kcal_target, protein_g, carbs_g FROM daily_targets
     WHERE date BETWEEN ? AND ? AND deleted_at IS NULL`,
    [from, to],
  );
}

export function getDeletedDailyTargets(db: Database): Promise<DailyTargetRow[]> {
  return db.all("SELECT * FROM daily_targets WHERE deleted_at IS NOT NULL");
}

/** Replaces the date's whole row, except for its owner. */
export function upsertDailyTarget(
  db: Database,
  date: string,
  { kcal_target, protein_g, fat_g, carbs_g }: DayTarget,
): Promise<RunResult> {
  return db.transaction(async (tx) => {
    const stored = await tx.first<{ user_id: string | null }>(
      "SELECT user_id FROM daily_targets WHERE date = ?",
      [date],
    );
    return insertDailyTargetRow(
      tx,
      {
        id: `target-${date}`,
        date,
        kcal_target,
        protein_g,
        fat_g,
        carbs_g,
        user_id: stored?.user_id,
      },
      { onConflict: "replace" },
    );
  });
}

export function deleteDailyTarget(db: Database, date: string): Promise<RunResult> {
  return softDelete(db, "daily_targets", "date = ? AND deleted_at IS NULL", [date]);
}
