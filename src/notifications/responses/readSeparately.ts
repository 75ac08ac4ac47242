import { databaseFileName } from "@/db/live/DatabaseProvider";
import type { Database } from "@/platform/database/database.types";
import { openSeparateDatabase } from "@/platform/database/openDatabase";
import { logFailure } from "@/platform/logFailure";

/**
 * Reads while the app's own connection is not at hand, or not even open. Gives null where a second
 * connection is not available.
 */
export async function readSeparately<Result>(
  read: (db: Database) => Promise<Result>,
): Promise<Result | null> {
  const db = await openSeparateDatabase(databaseFileName);
  if (!db) return null;
  try {
    return await read(db);
  } finally {
    await db.close().catch(logFailure("Closing a second connection"));
  }
}
