import type { DayStat } from "@/diet/targets/calcDayStat";
import { getWeekStart } from "@/values/dates";
import { KCAL_PER_KG_FAT } from "@/values/energy";
import { roundWhole, sum } from "@/values/numbers";
import { isLoggedDay } from "./isLoggedDay";

/** Days without a target add nothing to any total of a week. */
type Days = readonly DayStat[];
type TargetedDay = DayStat & { target: number };

export function weekBudgetTotal(days: Days): number {
  return sumTargeted(days, ({ target }) => target);
}

/** Up to today. */
export function weekEatenKcal(days: Days, today: string): number {
  return sumTargeted(days, (day) => {
    if (day.date < today) return pastKcal(day);
    return day.isFuture ? 0 : day.kcal;
  });
}

/** What the whole week comes to when the rest of it goes by the targets. */
export function weekProjectedKcal(days: Days, today: string): number {
  return sumTargeted(days, (day) => projectedKcal(day, today));
}

export function weekForecastDeficitKcal(days: Days, today: string): number {
  return sumDeficit(days, (day) => projectedKcal(day, today));
}

/** Of the logged days alone. */
export function loggedDeficitKcal(days: Days): number {
  return sumDeficit(days.filter(isLoggedDay), ({ kcal }) => kcal);
}

/** What a deficit does to the body's weight: a surplus adds to it. */
export function weightChangeKg(deficitKcal: number): number {
  return -deficitKcal / KCAL_PER_KG_FAT;
}

/** Today is one of them. */
export function daysLeftInWeek(days: Days, today: string): number {
  return days.filter(({ date }) => date >= today).length;
}

export function averageKcal(days: Days): number {
  return roundWhole(mean(days.map(({ kcal }) => kcal)));
}

export function averageTargetKcal(days: Days): number {
  return roundWhole(mean(days.filter(hasTarget).map(({ target }) => target)));
}

/** Where on a bar of the budget, or of what was eaten when that is more, the marker stands. */
export function paceMarkerFraction(expected: number, budget: number, eaten: number): number {
  const barKcal = Math.max(budget, eaten);
  return barKcal > 0 ? Math.min(1, Math.max(0, expected / barKcal)) : 0;
}

export interface WeekBucket {
  /** The week's Monday. */
  weekStart: string;
  /** These are of the logged days alone, and 0 without any. */
  avgKcal: number;
  avgTarget: number;
  deficitKcal: number;
  plannedDeficitKcal: number;
  loggedDays: number;
}

/** One for each week that has begun, the oldest first. */
export function bucketByWeek(days: Days): WeekBucket[] {
  const weeks = new Map<string, DayStat[]>();
  for (const day of days) {
    if (day.isFuture) continue;
    const weekStart = getWeekStart(day.date);
    weeks.set(weekStart, [...(weeks.get(weekStart) ?? []), day]);
  }
  return [...weeks]
    .sort(([first], [second]) => (first < second ? -1 : 1))
    .map(([weekStart, week]) => toBucket(weekStart, week.filter(isLoggedDay)));
}

function toBucket(weekStart: string, logged: Days): WeekBucket {
  return {
    weekStart,
    avgKcal: averageKcal(logged),
    avgTarget: averageTargetKcal(logged),
    deficitKcal: loggedDeficitKcal(logged),
    plannedDeficitKcal: roundWhole(sumTargeted(logged, (day) => day.plannedDeficitKcal)),
    loggedDays: logged.length,
  };
}

/** A past day on which nothing was logged counts as eaten at its target. */
function pastKcal(day: TargetedDay): number {
  return isLoggedDay(day) ? day.kcal : day.target;
}

/** Today and later the target is eaten, unless there is more already. */
function projectedKcal(day: TargetedDay, today: string): number {
  return day.date < today ? pastKcal(day) : Math.max(day.kcal, day.target);
}

/** How much less is eaten on the days than they use up. */
function sumDeficit(days: Days, eatenKcal: (day: TargetedDay) => number): number {
  const deficit = sumTargeted(days, (day) => day.target + day.plannedDeficitKcal - eatenKcal(day));
  return roundWhole(deficit);
}

function sumTargeted(days: Days, amount: (day: TargetedDay) => number): number {
  return sum(days.filter(hasTarget).map(amount));
}

function hasTarget(day: DayStat): day is TargetedDay {
  return day.target !== null;
}

/** 0 without any. */
export function mean(values: readonly number[]): number {
  return values.length > 0 ? sum(values) / values.length : 0;
}
