import type { Database } from "@/platform/database/database.types";
import type { EntriesArchiveRow } from "@/records/rows.types";
import { AMOUNTS, TOTALS_COLUMNS } from "@/records/totals";
import { DAY_MS, nowIso, shiftDay, todayISO } from "@/values/dates";
import { IS_LIVE_FOOD } from "./liveEntries";

/** Food older than this is kept as one sum for each day. */
export const ARCHIVE_KEEP_DAYS = 14;

/** The first day whose food is still kept entry by entry. */
export function archiveCutoff(date: string): string {
  return shiftDay(date, -ARCHIVE_KEEP_DAYS);
}

export async function getArchiveDay(
  db: Database,
  date: string,
  userId?: string | null,
): Promise<EntriesArchiveRow | null> {
  const [day] = await getArchivedDays(db, date, date, userId);
  return day ?? null;
}

/**
 * Those of the account. Without one, those of all: who signs out keeps their diary. Rows from the
 * cutoff on may have come from a device with another date; they don't count.
 */
export async function getArchivedDays(
  db: Database,
  from: string,
  to: string,
  userId?: string | null,
): Promise<EntriesArchiveRow[]> {
  const days = await db.all<EntriesArchiveRow>(
    `SELECT * FROM entries_archive
     WHERE ${userId ? "user_id = ?" : "true"} AND date BETWEEN ? AND ? AND date < ?
       AND deleted_at IS NULL
     ORDER BY date, entry_count, updated_at`,
    [...(userId ? [userId] : []), from, to, archiveCutoff(todayISO())],
  );
  // A restored backup may repeat a day of an account: the row that counts the most food stays.
  return [...new Map(days.map((day) => [day.date, day])).values()];
}

export interface ArchiveOptions {
  today?: string;
  lastArchivedDate: string | null;
  /** Whether the log was ever synced or backed up. */
  hasSafetyNet: boolean;
  /** By how much the device's clock differs from the server's. */
  clockOffsetMs?: number;
  lastSyncAt: string | null;
  /** The day on which the log was last synced or backed up; left out when it is stored just now. */
  seenOn?: string | null;
}

export type ArchiveRunResult =
  | { status: "skipped"; reason: "same-day" | "no-safety-net" | "clock" }
  | { status: "ran"; archivedDay: string; archivedDays: number; deletedEntries: number };

/**
 * Replaces the food before the cutoff by its daily sums. The entries are deleted for good, so this
 * is only for a log that also exists elsewhere.
 */
export async function runArchive(
  db: Database,
  {
    today = todayISO(),
    lastArchivedDate,
    hasSafetyNet,
    clockOffsetMs,
    lastSyncAt,
    seenOn,
  }: ArchiveOptions,
): Promise<ArchiveRunResult> {
  if (lastArchivedDate === today) return { status: "skipped", reason: "same-day" };
  if (!lastArchivedDate && !hasSafetyNet) return { status: "skipped", reason: "no-safety-net" };

  return db.transaction(async (tx) => {
    const newest = await tx.first<{ updatedAt: string | null }>(
      "SELECT max(updated_at) AS updatedAt FROM entries",
    );
    const newestUpdatedAt = newest?.updatedAt ?? null;
    if (isClockSuspect({ clockOffsetMs, today, newestUpdatedAt, lastSyncAt })) {
      return { status: "skipped", reason: "clock" };
    }
    // What was logged since is stored nowhere else, and what others have logged would be missing.
    const lastDay = seenOn && seenOn < today ? seenOn : today;
    return {
      status: "ran",
      archivedDay: today,
      ...(await archiveBefore(tx, archiveCutoff(lastDay))),
    };
  });
}

/** A clock that runs ahead would archive days on which food is still being logged. */
export function isClockSuspect({
  clockOffsetMs = 0,
  today,
  newestUpdatedAt,
  lastSyncAt,
}: {
  clockOffsetMs?: number;
  today: string;
  newestUpdatedAt: string | null;
  lastSyncAt: string | null;
}): boolean {
  const isLongAfter = (time: string | null, days: number) =>
    time ? today > shiftDay(time.slice(0, 10), days) : false;
  const lastUse = (newestUpdatedAt ?? "") > (lastSyncAt ?? "") ? newestUpdatedAt : lastSyncAt;
  return (
    Math.abs(clockOffsetMs) > DAY_MS || isLongAfter(lastUse, 2) || isLongAfter(newestUpdatedAt, 30)
  );
}

async function archiveBefore(tx: Database, cutoff: string) {
  const isOldFood = `date < ? AND ${IS_LIVE_FOOD}`;
  // The sums don't tell an auto meal from food that the user logged: a day with nothing else would
  // count as logged from now on.
  const isArchived = `${isOldFood} AND (coalesce(user_id, ''), date) IN (
    SELECT coalesce(user_id, ''), date FROM entries
    WHERE ${isOldFood} AND source IS NOT 'auto_buffer')`;
  const { changes: archivedDays } = await tx.run(
    `INSERT INTO entries_archive
       (user_id, date, ${AMOUNTS.join(", ")}, entry_count, updated_at)
     SELECT coalesce(user_id, ''), date, ${TOTALS_COLUMNS.map((column) => `sum(${column})`).join(", ")},
       count(*), ?
     FROM entries WHERE ${isArchived} GROUP BY 1, 2 ON CONFLICT DO NOTHING`,
    [nowIso(), cutoff, cutoff],
  );
  await tx.run(
    `DELETE FROM drafts
     WHERE kind = 'entry' AND target_id IN (SELECT id FROM entries WHERE ${isArchived})`,
    [cutoff, cutoff],
  );
  const { changes: deletedEntries } = await tx.run(`DELETE FROM entries WHERE ${isArchived}`, [
    cutoff,
    cutoff,
  ]);
  return { archivedDays, deletedEntries };
}
