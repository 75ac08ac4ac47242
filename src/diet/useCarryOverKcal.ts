import { useCallback } from "react";
import { useDatabase } from "@/db/DatabaseProvider";
import { getDailyTargetsRange } from "@/db/dailyTargets";
import { getStatsRange } from "@/db/entryStats";
import { useAccountId } from "@/platform/accountId";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";
import { CARRY_WINDOW_DAYS, type CarryOverDay, calcCarryOverKcal } from "./calcCarryOverKcal";
import { carryOverDays } from "./carryOverDays";
import { useCarryOverStore } from "./useCarryOverStore";
import { useDeficitPhases } from "./useDeficitPhases";
import { useLogRead } from "./useLogRead";
import { useToday } from "./useToday";
import { windowModeRules } from "./windowModes";

interface DayBeforeCarryOver {
  date: string;
  profile: Profile;
  baseTargetKcal: number | null;
  rmr: number | null;
  deficitKcal: number;
  isTrainingDay: boolean;
  /** The date has a target of its own. */
  hasOverride: boolean;
}

/** What the date may have more, or should have less, after the last days. Only today has that. */
export function useCarryOverKcal(day: DayBeforeCarryOver): number {
  const { date, profile, baseTargetKcal, rmr, deficitKcal, isTrainingDay, hasOverride } = day;
  const today = useToday();
  const isEnabled = useCarryOverStore((state) => state.enabled);
  const applies = isEnabled && date === today;
  const days = useLastDays(applies ? date : null, profile);

  if (!applies || baseTargetKcal === null) return 0;
  return calcCarryOverKcal({
    days,
    targetKcal: baseTargetKcal,
    deficitKcal,
    rmr: rmr ?? 0,
    isTrainingDay,
    skip: hasOverride || windowModeRules(profile, date).skipCarryOver,
  });
}

const NO_DAYS: CarryOverDay[] = [];

function useLastDays(date: string | null, profile: Profile): CarryOverDay[] {
  const db = useDatabase();
  const accountId = useAccountId();
  const phases = useDeficitPhases();
  const read = useCallback(async () => {
    if (date === null) return NO_DAYS;
    const from = shiftDay(date, -CARRY_WINDOW_DAYS);
    const to = shiftDay(date, -1);
    const [rows, overrides] = await Promise.all([
      getStatsRange(db, from, to, accountId),
      getDailyTargetsRange(db, from, to),
    ]);
    return carryOverDays(profile, rows, overrides, phases);
  }, [db, date, profile, phases, accountId]);
  return useLogRead(read, NO_DAYS).value;
}
