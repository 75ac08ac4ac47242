import type { TableName } from "@/db/schema";
import type { Database, RunResult, SqlValue } from "@/platform/database/database.types";
import { nowIso } from "@/values/dates";
import { updateRows } from "./updateRow";

/** Leaves the rows in place, so that the next sync can tell other devices that they are gone. */
export function softDelete(
  db: Database,
  table: TableName,
  where: string,
  values: readonly SqlValue[] = [],
  now = nowIso(),
): Promise<RunResult> {
  return updateRows(db, table, { deleted_at: now, updated_at: now }, where, values);
}
