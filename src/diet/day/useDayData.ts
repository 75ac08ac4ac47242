import { useCallback } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getDayTarget } from "@/db/tables/dailyTargets";
import { getDayEntries } from "@/db/tables/entries";
import { getArchiveDay } from "@/db/tables/entriesArchive";
import { useAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import type { EntriesArchiveRow } from "@/records/rows.types";
import { toTotals } from "@/records/totals";
import { useIsArchivedDate } from "./isArchivedDate";
import { sumMacros } from "./sumMacros";

type DayEntries = Awaited<ReturnType<typeof getDayEntries>>;

export interface LoadedDay {
  /** Food and activities. */
  entries: DayEntries;
  /** The sums of a day whose food is no longer kept entry by entry; null for later days. */
  archive: EntriesArchiveRow | null;
  /** The date's own targets. */
  target: Awaited<ReturnType<typeof getDayTarget>>;
}

export interface DayData extends LoadedDay {
  reload: () => Promise<void>;
  /** Until the date is loaded the data of the last one stays. */
  loading: boolean;
  /** The date could not be loaded: nothing is known of it, which is not the same as nothing eaten. */
  error: boolean;
}

const EMPTY_DAY: LoadedDay = { entries: [], archive: null, target: null };

export function useDayData(date: string): DayData {
  const { value: day, status, reload } = useLiveRead(useDayReader(date));

  return {
    ...(day ?? EMPTY_DAY),
    reload,
    loading: status === "loading",
    error: status === "failed" && !day,
  };
}

/** Reads the date, for whoever reads more along with it. */
export function useDayReader(date: string): (db: Database) => Promise<LoadedDay> {
  const accountId = useAccountId();
  const isArchived = useIsArchivedDate(date);
  return useCallback(
    (db) => readDay(db, date, isArchived, accountId),
    [date, isArchived, accountId],
  );
}

async function readDay(
  db: Database,
  date: string,
  isArchived: boolean,
  accountId: string | null,
): Promise<LoadedDay> {
  const [entries, archive, target] = await Promise.all([
    getDayEntries(db, date),
    isArchived ? getArchiveDay(db, date, accountId) : null,
    getDayTarget(db, date),
  ]);
  return {
    entries,
    archive: isArchived ? (archive ?? sumUp(entries, date, accountId)) : null,
    target,
  };
}

/** The archive of a day that has none: what the next archive run would make of its food. */
function sumUp(entries: DayEntries, date: string, accountId: string | null): EntriesArchiveRow {
  const foods = entries.filter(({ entry_type }) => entry_type === "food");
  return {
    user_id: accountId ?? "",
    date,
    ...toTotals(sumMacros(foods)),
    entry_count: foods.length,
    updated_at: null,
    deleted_at: null,
  };
}
