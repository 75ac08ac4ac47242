import { SqlCache } from "./SqlCache";

const TARGETS = /\b(?:INTO|DELETE\s+FROM|UPDATE(?:\s+OR\s+\w+)?)\s+(?!SET\b)(\w+)/gi;

const known = new SqlCache<readonly string[]>();

/**
 * The tables that a statement writes to, or a script of several, as its text says. Those of rows that
 * go with a deleted one are not in the text.
 */
export function writtenTables(sql: string): readonly string[] {
  let tables = known.get(sql);
  if (!tables) {
    tables = Array.from(sql.matchAll(TARGETS), ([, table = ""]) => table);
    known.add(sql, tables);
  }
  return tables;
}
