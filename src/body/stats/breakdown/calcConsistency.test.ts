import type { DayStat } from "@/diet/targets/calcDayStat";
import { shiftDay } from "@/values/dates";
import { calcConsistency } from "./calcConsistency";

const monday = "2026-03-30";
const gridStart = "2026-03-09";

/** The last of them is today. */
function days(kcals: readonly number[]): DayStat[] {
  const fields = { tdee: null, activityKcal: 0, plannedDeficitKcal: 0, isFuture: false };
  return kcals.map((kcal, index) => ({
    ...fields,
    date: shiftDay(monday, index + 1 - kcals.length),
    kcal,
    isLogged: kcal > 0,
    target: 2000,
  }));
}

const fullDays = (count: number) => Array<number>(count).fill(2000);

test.each([
  [
    "today counts once something is logged",
    [...fullDays(60), 0, 2001, 2000, 0],
    { logged: 20, elapsed: 21, streak: 2, streakCapped: false, onTarget: 19 },
  ],
  [
    "a streak may be longer than what is known",
    fullDays(90),
    { logged: 22, elapsed: 22, streak: 90, streakCapped: true, onTarget: 22 },
  ],
  [
    "also when today is still missing",
    [...fullDays(89), 0],
    { logged: 21, elapsed: 21, streak: 89, streakCapped: true, onTarget: 21 },
  ],
])("%s", (_case, kcals, expected) => {
  expect(calcConsistency(days(kcals), gridStart, monday)).toEqual(expected);
});
