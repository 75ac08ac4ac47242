import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { daysBetweenISO, getWeekStart, shiftDay } from "@/values/dates";

/*
 * The weeks of a plan count from 1. The first begins on the plan's start date and ends on that week's
 * Sunday; the others run from Monday to Sunday.
 */

export function weekStartOf(planStart: string, weekIndex: number): string {
  const index = toWeekIndex(weekIndex);
  return index === 1 ? planStart : mondayOf(planStart, index);
}

export function weekEndOf(planStart: string, weekIndex: number): string {
  return shiftDay(mondayOf(planStart, toWeekIndex(weekIndex)), 6);
}

/** The week that holds the date; the first one also for earlier dates. */
export function weekIndexOf(planStart: string, date: string): number {
  const days = daysBetweenISO(getWeekStart(planStart), date);
  return Math.max(0, Math.floor(days / 7)) + 1;
}

/** Both days count. */
export function weekDayCount(firstDay: string, lastDay: string): number {
  return daysBetweenISO(firstDay, lastDay) + 1;
}

/** The last day of a stored week. */
export function storedWeekEnd({ week_start }: Pick<TrainingPlanWeekRow, "week_start">): string {
  return shiftDay(getWeekStart(week_start), 6);
}

/** How many weeks a plan has; null for one without an event, which goes on until it is ended. */
export function planWeeks(planStart: string, eventDate: string | null): number | null {
  return eventDate ? weekIndexOf(planStart, eventDate) : null;
}

export function toWeekIndex(weekIndex: number): number {
  return Math.max(1, Math.trunc(weekIndex));
}

function mondayOf(planStart: string, weekIndex: number): string {
  return shiftDay(getWeekStart(planStart), 7 * (weekIndex - 1));
}
