import type { Database, RunResult, SqlValue } from "@/platform/database/database.types";
import type { TableRows } from "./rows.types";
import { type TableName, tableColumns } from "./schema";

/** Sets the columns that have a value, which may be null; a column left undefined stays as it is. */
export function updateRow<Table extends TableName>(
  db: Database,
  table: Table,
  id: string,
  values: Partial<TableRows[Table]>,
): Promise<RunResult> {
  const given = values as Record<string, SqlValue | undefined>;
  const columns = Object.keys(tableColumns[table]).filter((column) => given[column] !== undefined);
  return db.run(
    `UPDATE ${table} SET ${columns.map((column) => `${column} = ?`).join(", ")} WHERE id = ?`,
    [...columns.map((column) => given[column] ?? null), id],
  );
}
