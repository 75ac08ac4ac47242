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
import { todayISO } from "@/values/dates";

export interface FoodHistoryGroup {
  date: string;
  /** The latest first. */
  entries: FoodHistoryEntry[];
}

/**
 * All logged food by day, the newest day first. The days that can still change are there at once;
 * the others may be years, and are read behind them.
 */
export function useFoodHistory() {
  const [firstRecentDay] = useState(() => archiveCutoff(todayISO()));
  const recent = useLiveRead(
    useCallback(
      async (db: Database) => groupByDay(await getFoodHistory(db, { from: firstRecentDay })),
      [firstRecentDay],
    ),
  );
  const hasRecent = recent.value !== undefined;
  const older = useLiveRead(
    useMemo(
      () => (hasRecent ? createOlderReader(firstRecentDay) : null),
      [hasRecent, firstRecentDay],
    ),
  );
  const groups = useMemo(
    () => [...(recent.value ?? []), ...(older.value ?? [])],
    [recent.value, older.value],
  );
  const parts = [recent, older];
  const missing = parts.filter(({ value }) => !value);
  return {
    groups,
    /** "loading" until all of it is there. */
    status: missing.some(({ status }) => status === "failed")
      ? "failed"
      : missing.length > 0
        ? "loading"
        : "loaded",
    reload: () => parts.forEach(({ reload }) => void reload()),
  };
}

/** Reads the days before another one, and reads them again only once they have changed. */
function createOlderReader(end: string) {
  let last: { mark: string; groups: FoodHistoryGroup[] } | null = null;
  return async (db: Database) => {
    const mark = await getFoodHistoryMark(db, end);
    if (last?.mark !== mark) last = { mark, groups: await readInSteps(db, end) };
    return last.groups;
  };
}

/** Others want to use the database, too. */
const STEP_ENTRIES = 1000;

async function readInSteps(db: Database, end: string): Promise<FoodHistoryGroup[]> {
  const entries: FoodHistoryEntry[] = [];
  for (let before: string | null = end; before !== null; ) {
    const from = await findDayBack(db, before, STEP_ENTRIES);
    entries.push(...(await getFoodHistory(db, { from: from ?? "", before })));
    before = from;
  }
  return groupByDay(entries);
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
