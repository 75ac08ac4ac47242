import type { Database, SqlValue } from "@/platform/database/database.types";

const ROWS_PER_READ = 1000;

/**
 * All that a statement finds, in the order in which it was added, for what may be years. The app stands
 * still while the answer to one read is taken in. Belongs inside a transaction.
 */
export async function readInParts<Row>(
  tx: Database,
  sql: string,
  values: readonly SqlValue[] = [],
): Promise<Row[]> {
  const rows: Row[] = [];
  let part: Row[];
  do {
    part = await tx.all(`${sql} ORDER BY rowid LIMIT ${ROWS_PER_READ} OFFSET ?`, [
      ...values,
      rows.length,
    ]);
    rows.push(...part);
  } while (part.length === ROWS_PER_READ);
  return rows;
}
