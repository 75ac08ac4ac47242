import { useRangeStats } from "@/body/stats/useRangeStats";
import type { Profile } from "@/records/profile";
import { daysInMonth, shiftDay } from "@/values/dates";

/** What was eaten on each day of a month, against the targets. */
export function useMonthStats(monthStart: string, profile: Profile) {
  return useRangeStats(monthStart, shiftDay(monthStart, daysInMonth(monthStart) - 1), profile);
}
