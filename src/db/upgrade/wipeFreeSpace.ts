import type { Database } from "@/platform/database/database.types";

/** Writes the file anew, without what deleted and replaced rows have left in it and in its log. */
export async function wipeFreeSpace(db: Database): Promise<void> {
  await db.exec("VACUUM");
  const log = await db.first<{ busy: number }>("PRAGMA wal_checkpoint(TRUNCATE)");
  if (log?.busy) throw new Error("Something else is reading the log file");
}
