import { type TableName, tableColumns } from "@/db/schema";
import type { Database, RunResult, SqlValue } from "@/platform/database/database.types";
import type { TableRows } from "@/records/rows.types";
import { nowIso } from "@/values/dates";
import { withinLimits } from "./withinLimits";

/**
 * Sets the columns that have a value, which may be null, and the time of the change where the table
 * keeps one. A column left undefined stays as it is, and so does a row that doesn't meet the condition.
 */
export function updateRow<Table extends TableName>(
  db: Database,
  table: Table,
  id: string,
  changes: Partial<TableRows[Table]>,
  condition = "true",
): Promise<RunResult> {
  return updateRows(db, table, changes, `id = ? AND ${condition}`, [id]);
}

/** The same for all rows that meet a condition. */
export function updateRows<Table extends TableName>(
  db: Database,
  table: Table,
  changes: Partial<TableRows[Table]>,
  where: string,
  values: readonly SqlValue[] = [],
): Promise<RunResult> {
  const changed: Record<string, SqlValue | undefined> = { updated_at: nowIso(), ...changes };
  const columns = Object.keys(tableColumns[table]).filter(
    (column) => changed[column] !== undefined,
  );
  return db.run(
    `UPDATE ${table} SET ${columns.map((column) => `${column} = ?`).join(", ")} WHERE ${where}`,
    [...columns.map((column) => withinLimits(changed[column] ?? null)), ...values],
  );
}
