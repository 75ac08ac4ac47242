import {
  insertDailyTargetRows,
  insertDeficitPhaseRows,
  insertDishIngredientRows,
  insertDishRows,
  insertDraftRows,
  insertEntryRows,
  insertEventRows,
  insertFoodLibraryRows,
  insertMealTagRows,
  insertReminderRows,
  insertTrainingPlanRows,
  insertTrainingPlanWeekRows,
  insertWeightEntryRows,
} from "@/db/rows/insertRows";
import type { InsertOptions } from "@/db/rows/rowWriters";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { TableRows } from "@/records/rows.types";
import type { SyncedTable } from "./changedRows";

export type ListTable = Exclude<SyncedTable, "profile" | "note" | "entries_archive">;

/** Takes over live rows that are newer than here, and deletions wherever `deletedIf` holds. */
export async function writeRows<Table extends ListTable>(
  tx: Database,
  table: Table,
  rows: readonly TableRows[Table][],
  deletedIf = "true",
): Promise<void> {
  await insertNewer(tx, table, await withLaterColumns(tx, table, rows.filter(isLive)));
  await deleteRows(tx, table, rows, deletedIf);
}

/** Rows of older versions lack these columns, and say nothing about them. */
const LATER_COLUMNS: { [Table in ListTable]?: readonly (keyof TableRows[Table] & string)[] } = {
  food_library: ["barcode", "serving_weight"],
};

/** Where a row lacks one of them, the stored value stays. */
async function withLaterColumns<Table extends ListTable>(
  tx: Database,
  table: Table,
  rows: readonly TableRows[Table][],
): Promise<readonly TableRows[Table][]> {
  const columns = LATER_COLUMNS[table] ?? [];
  const lacking = rows.filter((row) => columns.some((column) => !(column in row)));
  if (lacking.length === 0) return rows;
  const stored = await tx.all<TableRows[Table]>(
    `SELECT id, ${columns.join(", ")} FROM ${table}
     WHERE id IN (SELECT value FROM json_each(?))`,
    [listIds(lacking)],
  );
  const kept = new Map(stored.map((row) => [row.id, row]));
  return rows.map((row) => ({ ...kept.get(row.id), ...row }));
}

/** A row that the table refuses keeps none of the others away. */
async function insertNewer<Table extends ListTable>(
  tx: Database,
  table: Table,
  rows: readonly TableRows[Table][],
): Promise<void> {
  try {
    await inserts[table](tx, rows, { onConflict: "replaceIfNewer" });
  } catch (error) {
    if (!isRefused(error)) throw error;
    if (rows.length === 1) logFailure("Storing a synced record")(error);
    else for (const row of rows) await insertNewer(tx, table, [row]);
  }
}

/** Whether the row itself is to blame, and would fail at every further try. */
export function isRefused(error: unknown): boolean {
  return String(error).includes("constraint failed");
}

const inserts: {
  [Table in ListTable]: (
    db: Database,
    rows: readonly TableRows[Table][],
    options: InsertOptions,
  ) => Promise<void>;
} = {
  entries: insertEntryRows,
  dishes: insertDishRows,
  dish_ingredients: insertDishIngredientRows,
  food_library: insertFoodLibraryRows,
  weight_entries: insertWeightEntryRows,
  events: insertEventRows,
  daily_targets: insertDailyTargetRows,
  meal_tags: insertMealTagRows,
  reminders: insertReminderRows,
  deficit_phases: insertDeficitPhaseRows,
  drafts: insertDraftRows,
  training_plans: insertTrainingPlanRows,
  training_plan_weeks: insertTrainingPlanWeekRows,
};

export function isLive({ deleted_at }: { deleted_at: string | null }): boolean {
  return deleted_at === null;
}

async function deleteRows<Table extends ListTable>(
  tx: Database,
  table: Table,
  rows: readonly TableRows[Table][],
  condition: string,
): Promise<void> {
  const gone = rows
    .filter((row) => !isLive(row))
    .map(({ id, deleted_at, updated_at }) => ({ id, deleted_at, updated_at }));
  if (gone.length === 0) return;
  await tx.run(
    `UPDATE ${table} SET (deleted_at, updated_at) = (gone.value ->> 'deleted_at', gone.value ->> 'updated_at')
     FROM json_each(?) AS gone WHERE ${table}.id = gone.value ->> 'id' AND ${condition}`,
    [JSON.stringify(gone)],
  );
}

/** The received live rows that will be written. */
export async function listNewer<Table extends ListTable>(
  tx: Database,
  table: Table,
  rows: readonly TableRows[Table][],
): Promise<TableRows[Table][]> {
  const live = rows.filter(isLive);
  const stored = await tx.all<{ id: string; updated_at: string | null }>(
    `SELECT id, updated_at FROM ${table} WHERE id IN (SELECT value FROM json_each(?))`,
    [listIds(live)],
  );
  const times = new Map(stored.map(({ id, updated_at }) => [id, updated_at]));
  return live.filter(({ id, updated_at }) => {
    const time = times.get(id);
    return time === undefined || (time !== null && (updated_at ?? "") > time);
  });
}

export function listIds(rows: readonly { id: string | number }[]): string {
  return JSON.stringify(rows.map(({ id }) => id));
}
