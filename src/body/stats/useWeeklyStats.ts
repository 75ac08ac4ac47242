import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";
import { useRangeStats } from "./useRangeStats";

/** The week that begins on a Monday. Until it is loaded, `days` still are those of the last one. */
export function useWeeklyStats(weekStart: string, profile: Profile) {
  const { days, error, reload } = useRangeStats(weekStart, shiftDay(weekStart, 6), profile);
  const loadedWeekStart = days[0]?.date ?? "";
  return {
    days,
    /** The Monday of `days`, empty without any. */
    loadedWeekStart,
    loading: !error && loadedWeekStart !== weekStart,
    error,
    reload,
  };
}
