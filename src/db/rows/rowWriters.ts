import { type TableName, tableColumns } from "@/db/schema";
import { getAccountId } from "@/platform/accountId";
import type { Database, RunResult, SqlValue } from "@/platform/database/database.types";
import { nowIso } from "@/values/dates";
import { withinLimits } from "./withinLimits";

/**
 * What happens to a row whose key, or another unique value, is taken. Without a mode it fails.
 * - "ignore": the stored row stays.
 * - "replace": the stored row is deleted for good first; a dish takes its ingredients with it.
 * - "replaceIfNewer": the stored row with the same id takes the values of a row with a later
 *   `updated_at`. It is live again if it was deleted.
 * - An `Update`: the stored row with the same id changes as this says, and is live again.
 */
export type ConflictMode = "ignore" | "replace" | "replaceIfNewer" | Update;

/** In SQL, where `excluded` is the new row. Without a condition it is made in any case. */
interface Update {
  set: string;
  where?: string;
}

export interface InsertOptions {
  onConflict?: ConflictMode;
  /** Leaves out to which account the rows belong. */
  withoutOwner?: boolean;
}

/** Makes the stored value out of the one that the row has under the column's name, if any. */
export type ColumnRule = (value: unknown) => SqlValue;

// A value that is missing and has no stand-in becomes NULL, which the table refuses if it must.
const asGiven: ColumnRule = (value) => (value ?? null) as SqlValue;
export const orNow: ColumnRule = (value) => (value ?? nowIso()) as SqlValue;
// A row that doesn't name its owner belongs to whoever is signed in; null says that it is nobody's.
const orSignedIn: ColumnRule = (value) =>
  (value === undefined ? getAccountId() : value) as SqlValue;

interface TableRules<Row> {
  /** For the columns that don't simply take the given value. */
  columns?: { [Column in keyof Row]?: ColumnRule };
  /** Settles the columns that depend on one another. */
  prepare?: (row: Row) => Row;
  /** For "replaceIfNewer": columns that don't simply take the incoming value. */
  merge?: { [Column in keyof Row]?: string };
  /** For "replaceIfNewer": when an incoming row wins although it is not newer. */
  winsAnyway?: string;
}

type InsertOne<Row> = (db: Database, row: Row, options?: InsertOptions) => Promise<RunResult>;
type InsertMany<Row> = (
  db: Database,
  rows: readonly Row[],
  options?: InsertOptions,
) => Promise<void>;

const MAX_BIND_VARS = 999;
const MAX_ROWS_PER_INSERT = 100;

/**
 * The functions that write one row or many, with all columns but `deleted_at`. Many rows take several
 * statements: whoever needs all of them or none runs it in a transaction.
 */
export function rowWriters<Row>(
  table: TableName,
  rules: TableRules<Row> = {},
): [InsertOne<Row>, InsertMany<Row>] {
  const columnRules: Partial<Record<string, ColumnRule>> = {
    updated_at: orNow,
    user_id: orSignedIn,
    ...rules.columns,
  };
  const columns = Object.keys(tableColumns[table]).filter(
    (column) => column !== "deleted_at",
  ) as (keyof Row & string)[];
  const chunkSize = insertChunkSize(columns.length);
  return [insertOne, insertMany];

  function insertOne(db: Database, row: Row, options?: InsertOptions) {
    return insertChunk(db, [row], options);
  }

  async function insertMany(db: Database, rows: readonly Row[], options?: InsertOptions) {
    for (let start = 0; start < rows.length; start += chunkSize) {
      await insertChunk(db, rows.slice(start, start + chunkSize), options);
    }
  }

  function insertChunk(
    db: Database,
    rows: readonly Row[],
    { onConflict, withoutOwner = false }: InsertOptions = {},
  ) {
    const placeholders = `(${columns.map(() => "?").join(", ")})`;
    const sql = `${onConflict === "replace" ? "INSERT OR REPLACE" : "INSERT"} INTO ${table}
      (${columns.join(", ")}) VALUES ${rows.map(() => placeholders).join(", ")}
      ${conflictClause(table, columns, rules, onConflict)}`;
    return db.run(
      sql,
      rows.flatMap((row) => valuesOf(row, withoutOwner)),
    );
  }

  function valuesOf(given: Row, withoutOwner: boolean): SqlValue[] {
    const row = rules.prepare ? rules.prepare(given) : given;
    return columns.map((column) => {
      const value = withoutOwner && column === "user_id" ? null : row[column];
      return withinLimits((columnRules[column] ?? asGiven)(value));
    });
  }
}

function insertChunkSize(columnCount: number): number {
  return Math.max(1, Math.min(MAX_ROWS_PER_INSERT, Math.floor(MAX_BIND_VARS / columnCount)));
}

function conflictClause<Row>(
  table: TableName,
  columns: readonly (keyof Row & string)[],
  rules: TableRules<Row>,
  onConflict: ConflictMode | undefined,
): string {
  if (onConflict === undefined || onConflict === "replace") return "";
  // INSERT OR IGNORE would also drop rows that lack a value, without a word.
  if (onConflict === "ignore") return "ON CONFLICT DO NOTHING";
  const { set, where = "true" } =
    onConflict === "replaceIfNewer" ? replacementByNewer(table, columns, rules) : onConflict;
  return `ON CONFLICT (id) DO UPDATE SET ${set}, updated_at = excluded.updated_at, deleted_at = NULL
     WHERE ${where}`;
}

function replacementByNewer<Row>(
  table: TableName,
  columns: readonly (keyof Row & string)[],
  { merge = {}, winsAnyway = "false" }: TableRules<Row>,
): Update {
  const assignments = columns
    .filter((column) => column !== "id" && column !== "updated_at")
    .map((column) => `${column} = ${merge[column] ?? `excluded.${column}`}`);
  return {
    set: assignments.join(", "),
    where: `excluded.updated_at > ${table}.updated_at OR (${winsAnyway})`,
  };
}
