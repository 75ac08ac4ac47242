import { ARCHIVE_KEEP_DAYS, archiveCutoff } from "@/db/tables/entriesArchive";

/** The days whose food is still kept entry by entry, today among them. */
export function liveEntriesWindow(today: string): { start: string; days: number } {
  return { start: archiveCutoff(today), days: ARCHIVE_KEEP_DAYS + 1 };
}
