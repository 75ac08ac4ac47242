import { useCallback } from "react";
import { useDatabase } from "@/db/DatabaseProvider";
import { getDayTarget } from "@/db/dailyTargets";
import { getDayEntries } from "@/db/entries";
import { archiveCutoff, getArchiveDay } from "@/db/entriesArchive";
import { useAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import type { EntriesArchiveRow } from "@/records/rows.types";
import { sumMacros } from "./sumMacros";
import { useLogRead } from "./useLogRead";
import { useToday } from "./useToday";

type DayEntries = Awaited<ReturnType<typeof getDayEntries>>;

interface LoadedDay {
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
}

const EMPTY_DAY: LoadedDay = { entries: [], archive: null, target: null };

export function useDayData(date: string): DayData {
  const db = useDatabase();
  const accountId = useAccountId();
  const isArchived = date < archiveCutoff(useToday());

  const read = useCallback(async () => {
    try {
      return { date, day: await readDay(db, date, isArchived, accountId) };
    } catch (error) {
      console.warn("useDayData: load failed", error);
      return { date, day: EMPTY_DAY };
    }
  }, [db, date, isArchived, accountId]);
  const { value, reload } = useLogRead(read, { date: "", day: EMPTY_DAY });

  return { ...value.day, reload, loading: value.date !== date };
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
  const { kcal, fat_g, carbs_g, protein_g, fiber_g } = sumMacros(foods);
  return {
    user_id: accountId ?? "",
    date,
    kcal,
    fat: fat_g,
    carbs: carbs_g,
    protein: protein_g,
    fiber: fiber_g,
    entry_count: foods.length,
    updated_at: null,
    deleted_at: null,
  };
}
