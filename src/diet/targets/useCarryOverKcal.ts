import { useCallback, useMemo } from "react";
import { getDailyTargetsRange } from "@/db/dailyTargets";
import { getStatsRange } from "@/db/entryStats";
import { useLiveRead } from "@/db/useLiveRead";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { useToday } from "@/diet/day/useToday";
import { windowModeRules } from "@/diet/modes/windowModes";
import { useAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";
import { CARRY_WINDOW_DAYS, type CarryOverDay, calcCarryOverKcal } from "./calcCarryOverKcal";
import { carryOverDays } from "./carryOverDays";
import { useCarryOverStore } from "./useCarryOverStore";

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
  // Read whatever day shows, so that today has its right target as soon as it is back.
  const days = useLastDays(today, profile);

  if (!isEnabled || date !== today || baseTargetKcal === null) return 0;
  return calcCarryOverKcal({
    days,
    targetKcal: baseTargetKcal,
    deficitKcal,
    rmr: rmr ?? 0,
    isTrainingDay,
    skip: hasOverride || windowModeRules(profile, date).skipCarryOver,
  });
}

function useLastDays(today: string, profile: Profile): CarryOverDay[] {
  const accountId = useAccountId();
  const phases = useDeficitPhases();
  const read = useCallback(
    (db: Database) => {
      const [from, to] = [shiftDay(today, -CARRY_WINDOW_DAYS), shiftDay(today, -1)];
      return Promise.all([
        getStatsRange(db, from, to, accountId),
        getDailyTargetsRange(db, from, to),
      ]);
    },
    [today, accountId],
  );
  const { value } = useLiveRead(read);
  return useMemo(
    () => (value ? carryOverDays(profile, ...value, phases) : []),
    [value, profile, phases],
  );
}
