import { type TableName, tableColumns } from "@/db/schema";
import { isCalendarDate } from "@/values/dates";
import { isObject } from "@/values/parseObject";

/**
 * For what comes from outside: fails unless it is a list of rows that fit the table. SQLite would keep
 * a word in a column of numbers, and what is no list would pass for an empty one.
 */
export function checkRows(table: TableName, rows: unknown): void {
  if (!Array.isArray(rows) || !rows.every(isObject)) throw new TypeError(`${table}: no rows`);
  const columns = Object.entries(tableColumns[table]).map(([column, definition]) => ({
    column,
    // SQLite refuses the other gaps itself.
    isKey: definition.startsWith("TEXT PRIMARY KEY"),
    fits: checkFor(column, definition),
  }));
  for (const row of rows) {
    for (const { column, isKey, fits } of columns) {
      const value = row[column] ?? null;
      if (value === null ? isKey : !fits(value))
        throw new TypeError(`${table}.${column} is damaged`);
    }
  }
}

const HOLDS_DAY = /^(date|\w+_date|week_start)$/;

/** Reads the definition once for all rows: a backup may have tens of thousands. */
function checkFor(column: string, definition: string): (value: unknown) => boolean {
  if (HOLDS_DAY.test(column)) return (value) => typeof value === "string" && isCalendarDate(value);
  if (definition.startsWith("TEXT")) {
    // SQLite checks this too, but not in the rows that an import leaves out because of their kind.
    const [, list] = / IN \((.*?)\)/.exec(definition) ?? [];
    const allowed = list?.split(", ");
    return (value) => typeof value === "string" && (!allowed || allowed.includes(`'${value}'`));
  }
  const isFlag = definition.startsWith("INTEGER NOT NULL");
  return (value) => typeof value === "number" || (isFlag && typeof value === "boolean");
}
