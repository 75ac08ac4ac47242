import { insertMealTagRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow, updateRows } from "@/db/rows/updateRow";
import type { Database, RunResult } from "@/platform/database/database.types";
import type { MealTagRow } from "@/records/rows.types";
import { nowIso } from "@/values/dates";
import { IS_LIVE_FOOD } from "./liveEntries";

export type MealTag = Pick<MealTagRow, "id" | "name" | "color" | "sort_order">;

export function getMealTags(db: Database): Promise<MealTag[]> {
  return db.all(
    `SELECT id, name, color, sort_order FROM meal_tags WHERE deleted_at IS NULL
     ORDER BY sort_order, rowid`,
  );
}

export function getDeletedMealTags(db: Database): Promise<MealTagRow[]> {
  return db.all("SELECT * FROM meal_tags WHERE deleted_at IS NOT NULL");
}

/** What was eaten on a day under a tag, or, with null, under none. */
export interface TagDayStatRow {
  date: string;
  tag_id: string | null;
  entry_count: number;
  kcal: number;
}

export function getTagStatsByDayRange(
  db: Database,
  from: string,
  to: string,
): Promise<TagDayStatRow[]> {
  return db.all(
    `SELECT date, tag_id, count(*) AS entry_count, sum(kcal) AS kcal FROM entries
     WHERE date BETWEEN ? AND ? AND ${IS_LIVE_FOOD} GROUP BY date, tag_id`,
    [from, to],
  );
}

export function insertMealTag(db: Database, tag: MealTag): Promise<RunResult> {
  return insertMealTagRow(db, tag);
}

export function updateMealTagName(db: Database, id: string, name: string): Promise<RunResult> {
  return updateRow(db, "meal_tags", id, { name });
}

/** Reminders that wait for the tag are switched off and keep it: without one they would go daily. */
export function deleteMealTag(db: Database, id: string): Promise<RunResult> {
  return db.transaction(async (tx) => {
    const updated_at = nowIso();
    await updateRows(tx, "entries", { tag_id: null, updated_at }, "tag_id = ?", [id]);
    await updateRows(tx, "dishes", { default_tag_id: null, updated_at }, "default_tag_id = ?", [
      id,
    ]);
    await updateRows(tx, "reminders", { enabled: 0, updated_at }, "condition_tag_id = ?", [id]);
    return softDelete(tx, "meal_tags", "id = ?", [id], updated_at);
  });
}
