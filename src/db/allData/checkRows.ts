import { type TableName, tableColumns } from "@/db/schema";
import { isCalendarDate } from "@/values/dates";
import { isObject } from "@/values/parseObject";

/**
 * For what comes from outside: fails unless it is a list of rows that fit the table. SQLite would keep
 * a word in a column of numbers, and what is no list would pass for an empty one.
 */
export function checkRows(table: TableName, rows: unknown): void {
  if (!Array.isArray(rows) || !rows.every(isObject)) throw new TypeError(`${table}: no rows`);
  const columns = Object.entries(tableColumns[table]);
  for (const row of rows) {
    for (const [column, definition] of columns) {
      if (!fits(column, definition, row[column]))
        throw new TypeError(`${table}.${column} is damaged`);
    }
  }
}

const HOLDS_DAY = /^(date|\w+_date|week_start)$/;

function fits(column: string, definition: string, value: unknown): boolean {
  // SQLite refuses the other gaps itself.
  if (value === null || value === undefined) return !definition.startsWith("TEXT PRIMARY KEY");
  if (HOLDS_DAY.test(column)) return typeof value === "string" && isCalendarDate(value);
  if (definition.startsWith("TEXT"))
    return typeof value === "string" && isAllowed(definition, value);
  if (typeof value === "boolean") return definition.startsWith("INTEGER NOT NULL");
  return typeof value === "number";
}

/** SQLite checks this too, but not in the rows that an import leaves out because of their kind. */
function isAllowed(definition: string, value: string): boolean {
  const [, values] = / IN \((.*?)\)/.exec(definition) ?? [];
  return values === undefined || values.split(", ").includes(`'${value}'`);
}
