import { isLoggedDay } from "@/body/stats/isLoggedDay";
import type { DayStat } from "@/diet/targets/calcDayStat";

/** In the order of the legend. */
export const CALENDAR_COLORS = {
  success: "calendar.legendOnTrack",
  warning: "calendar.legendOverTarget",
  dangerStrong: "calendar.legendOverMaintenance",
} as const;

export type CalendarColor = keyof typeof CALENDAR_COLORS;

/** How the day's food compares with its target; null for a day that tells nothing about it. */
export function calendarColor(day: DayStat): CalendarColor | null {
  if (day.target === null || !isLoggedDay(day)) return null;
  if (day.kcal <= day.target) return "success";
  const isWithinUse = day.tdee === null || day.kcal <= day.tdee + day.activityKcal;
  return isWithinUse ? "warning" : "dangerStrong";
}
