import { archiveCutoff } from "@/db/tables/entriesArchive";
import { useToday } from "./useToday";

/** Whether a day is so long ago that its food can only be looked at. */
export function isArchivedDate(date: string | null | undefined, today: string): boolean {
  return date ? date < archiveCutoff(today) : false;
}

export function useIsArchivedDate(date: string | null | undefined): boolean {
  return isArchivedDate(date, useToday());
}
