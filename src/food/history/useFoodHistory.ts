import { useCallback, useMemo, useState } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import {
  type FoodHistoryEntry,
  findDayBack,
  getFoodHistory,
  getFoodHistoryMark,
} from "@/db/tables/entries";
import { archiveCutoff } from "@/db/tables/entriesArchive";
import type { Database } from "@/platform/database/database.types";
import { useHeld } from "@/ui/useHeld";
import { todayISO } from "@/values/dates";

export interface FoodHistoryGroup {
  date: string;
  /** The latest first. */
  entries: FoodHistoryEntry[];
}

/**
 * The logged food by day, the newest day first. The days that can still change are there at once. The
 * others may be years: they are read behind them, and only as far as `showMore` has asked, or all.
 */
export function useFoodHistory({ isWhole }: { isWhole: boolean }) {
  const [firstRecentDay] = useState(() => archiveCutoff(todayISO()));
  const recent = useLiveRead(
    useCallback(
      async (db: Database) => groupByDay(await getFoodHistory(db, { from: firstRecentDay })),
      [firstRecentDay],
    ),
  );
  const hasRecent = recent.value !== undefined;
  const [readOlder] = useState(() => createOlderReader(firstRecentDay));
  const [shownDays, setShownDays] = useState(1);
  const dayCount = isWhole ? Number.POSITIVE_INFINITY : shownDays;
  const older = useLiveRead(
    useMemo(
      () => (hasRecent ? (db: Database) => readOlder(db, dayCount) : null),
      [hasRecent, readOlder, dayCount],
    ),
  );
  // A further read that fails has no answer, and must not take away what is on screen.
  const shownOlder = useHeld(older.value, older.value === undefined);
  const groups = useMemo(
    () => [...(recent.value ?? []), ...(shownOlder ?? [])],
    [recent.value, shownOlder],
  );
  const parts = [recent, older];
  const isAny = (wanted: typeof older.status) => parts.some(({ status }) => status === wanted);
  return {
    groups,
    /** "loaded" once all that was asked for is there. */
    status: isAny("failed") ? "failed" : isAny("loading") ? "loading" : "loaded",
    reload: () => parts.forEach(({ reload }) => void reload()),
    showMore: () => setShownDays((shownOlder?.length ?? 0) + 1),
  } as const;
}

/** Others want to use the database, too. */
const STEP_ENTRIES = 1000;

/** Reads at least so many days before another one, and keeps them until the log has changed. */
function createOlderReader(end: string) {
  /** The days from `firstDay` up to `end`. `firstDay` is "" once all are read. */
  let last = { mark: "", groups: [] as FoodHistoryGroup[], firstDay: end };
  return async (db: Database, dayCount: number): Promise<FoodHistoryGroup[]> => {
    const mark = await getFoodHistoryMark(db, end);
    let { groups, firstDay } = last;
    const readFurther = async () => {
      const before = firstDay;
      firstDay = (await findDayBack(db, before, STEP_ENTRIES)) ?? "";
      groups = [...groups, ...groupByDay(await getFoodHistory(db, { from: firstDay, before }))];
    };
    if (mark !== last.mark) {
      // The log has changed. It is read again as far back, or the list would lose its place.
      const reached = firstDay;
      groups = [];
      firstDay = end;
      while (firstDay > reached) await readFurther();
    }
    while (groups.length < dayCount && firstDay !== "") await readFurther();
    last = { mark, groups, firstDay };
    return groups;
  };
}

function groupByDay(entries: readonly FoodHistoryEntry[]): FoodHistoryGroup[] {
  const groups: FoodHistoryGroup[] = [];
  for (const entry of entries) {
    const last = groups.at(-1);
    if (last?.date === entry.date) last.entries.push(entry);
    else groups.push({ date: entry.date, entries: [entry] });
  }
  return groups;
}
