import { useCallback, useMemo } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getDailyTargetsRange } from "@/db/tables/dailyTargets";
import { getStatsRange } from "@/db/tables/entryStats";
import type { DeficitPhase } from "@/diet/cut/deficitForDate";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { useToday } from "@/diet/day/useToday";
import type { DayOverrideRow } from "@/diet/targets/buildAnalysisDays";
import { calcDayStat, type DayStat } from "@/diet/targets/calcDayStat";
import { useAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import type { DayStatsRow } from "@/records/dayStats.types";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";

interface LoadedRange {
  start: string;
  end: string;
  /** Of the days that have entries. */
  stats: DayStatsRow[];
  /** Of the days that have a target of their own. */
  overrides: DayOverrideRow[];
}

export interface RangeStats extends Pick<LoadedRange, "stats" | "overrides"> {
  /** One for each date, in their order. */
  days: DayStat[];
  /** Until the range is loaded the last one stays: `days` tells which it is. */
  loading: boolean;
  /** The range could not be loaded: nothing is known of it. */
  error: boolean;
  reload: () => Promise<void>;
}

const NO_RANGE: Pick<LoadedRange, "stats" | "overrides"> = { stats: [], overrides: [] };

/** What was eaten from one date to another, both included, against the targets. */
export function useRangeStats(start: string, end: string, profile: Profile): RangeStats {
  const accountId = useAccountId();
  const today = useToday();
  const phases = useDeficitPhases();
  const {
    value: range,
    status,
    reload,
  } = useLiveRead(
    useCallback((db) => readRange(db, start, end, accountId), [start, end, accountId]),
  );
  const days = useMemo(
    () => (range ? toDayStats(range, profile, today, phases) : []),
    [range, profile, today, phases],
  );
  const { stats, overrides } = range ?? NO_RANGE;
  return {
    days,
    stats,
    overrides,
    loading: status === "loading",
    error: status === "failed" && !range,
    reload,
  };
}

async function readRange(
  db: Database,
  start: string,
  end: string,
  accountId: string | null,
): Promise<LoadedRange> {
  const [stats, overrides] = await Promise.all([
    getStatsRange(db, start, end, accountId),
    getDailyTargetsRange(db, start, end),
  ]);
  return { start, end, stats, overrides };
}

function toDayStats(
  { start, end, stats, overrides }: LoadedRange,
  profile: Profile,
  today: string,
  phases: readonly DeficitPhase[],
): DayStat[] {
  const rows = new Map(stats.map((row) => [row.date, row]));
  const targetsKcal = new Map(overrides.map((row) => [row.date, row.kcal_target]));
  const days: DayStat[] = [];
  for (let date = start; date <= end; date = shiftDay(date, 1)) {
    days.push(calcDayStat(date, profile, rows.get(date), targetsKcal.get(date), today, phases));
  }
  return days;
}
