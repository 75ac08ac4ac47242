import type { DayStat } from "@/diet/targets/calcDayStat";
import { shiftDay } from "@/values/dates";
import { isLoggedDay } from "../isLoggedDay";

export interface Consistency {
  logged: number;
  /** How many of the grid's days have passed. Today counts once something is logged on it. */
  elapsed: number;
  /** Days in a row, up to today or yesterday. */
  streak: number;
  /** Whether the streak may be longer than what is loaded. */
  streakCapped: boolean;
  onTarget: number;
}

/** `days` end today and may begin before the grid, so that a longer streak can be seen. */
export function calcConsistency(
  days: readonly DayStat[],
  gridStart: string,
  today: string,
): Consistency {
  const passed = days.filter(({ date }) => date >= gridStart && date <= today);
  const logged = passed.filter(isLoggedDay);
  const loggedDates = new Set(days.filter(isLoggedDay).map(({ date }) => date));
  const isTodayLogged = loggedDates.has(today);

  let date = isTodayLogged ? today : shiftDay(today, -1);
  let streak = 0;
  for (; loggedDates.has(date); date = shiftDay(date, -1)) streak += 1;
  const firstDate = days[0]?.date ?? gridStart;
  return {
    logged: logged.length,
    elapsed: passed.length - (isTodayLogged ? 0 : 1),
    streak,
    streakCapped: date < firstDate,
    onTarget: logged.filter(({ kcal, target }) => target !== null && kcal <= target).length,
  };
}
