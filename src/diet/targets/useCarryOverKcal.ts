import { useCallback, useMemo } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getDailyTargetsRange } from "@/db/tables/dailyTargets";
import { getStatsRange } from "@/db/tables/entryStats";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { useToday } from "@/diet/day/useToday";
import { windowModeRules } from "@/diet/modes/windowModes";
import { useAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";
import { CARRY_WINDOW_DAYS, calcCarryOverKcal } from "./calcCarryOverKcal";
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
export function useCarryOverKcal(day: DayBeforeCarryOver): {
  carryOverKcal: number;
  /** The last days are still unknown: a target without them would change a moment later. */
  loading: boolean;
} {
  const { date, profile, baseTargetKcal, rmr, deficitKcal, isTrainingDay, hasOverride } = day;
  const today = useToday();
  const isEnabled = useCarryOverStore((state) => state.enabled);
  // Read whatever day shows, so that today has its right target as soon as it is back.
  const { days, loading } = useLastDays(today, profile);

  if (!isEnabled || date !== today || baseTargetKcal === null) return NOTHING;
  const carryOverKcal = calcCarryOverKcal({
    days,
    targetKcal: baseTargetKcal,
    deficitKcal,
    rmr: rmr ?? 0,
    isTrainingDay,
    skip: hasOverride || windowModeRules(profile, date).skipCarryOver,
  });
  return { carryOverKcal, loading };
}

const NOTHING = { carryOverKcal: 0, loading: false };

function useLastDays(today: string, profile: Profile) {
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
  const { value, status } = useLiveRead(read);
  const days = useMemo(
    () => (value ? carryOverDays(profile, ...value, phases) : []),
    [value, profile, phases],
  );
  return { days, loading: status === "loading" };
}
