import type { DayStat } from "@/diet/targets/calcDayStat";
import { shiftDay } from "@/values/dates";
import { formatSigned } from "./formatSigned";
import { movingAverageByDate } from "./movingAverageByDate";
import * as maths from "./weekMaths";

const MONDAY = "2026-03-09";
const WEDNESDAY = "2026-03-11";

/** From a Monday on, with a target of 2000 kcal where the day says nothing else. */
function daysFrom(start: string, days: Partial<DayStat>[], today = WEDNESDAY): DayStat[] {
  return days.map((day, index) => {
    const date = shiftDay(start, index);
    const isLogged = (day.kcal ?? 0) > 0;
    const fields = { kcal: 0, target: 2000, tdee: null, activityKcal: 0, plannedDeficitKcal: 0 };
    return { date, isLogged, isFuture: date > today, ...fields, ...day };
  });
}

const totals = (days: DayStat[]) => ({
  budget: maths.weekBudgetTotal(days),
  eaten: maths.weekEatenKcal(days, WEDNESDAY),
  projected: maths.weekProjectedKcal(days, WEDNESDAY),
  forecast: maths.weekForecastDeficitKcal(days, WEDNESDAY),
  logged: maths.loggedDeficitKcal(days),
});

test.each([
  [
    "days without food count as eaten at their target",
    [{}, {}, { kcal: 800 }, {}, {}, {}, {}],
    { budget: 14000, eaten: 4800, projected: 14000, forecast: 0, logged: 1200 },
  ],
  [
    "what goes beyond today's target takes from the planned deficit",
    [{ kcal: 1900 }, {}, { kcal: 2300 }, {}].map((day) => ({ ...day, plannedDeficitKcal: 500 })),
    { budget: 8000, eaten: 6200, projected: 8200, forecast: 600 + 500 + 200 + 500, logged: 800 },
  ],
  [
    "a planned meal is not eaten yet, and an auto meal alone tells nothing",
    [{ kcal: 200, isLogged: false }, {}, {}, { kcal: 2500 }],
    { budget: 8000, eaten: 4000, projected: 8500, forecast: -500, logged: 0 },
  ],
  [
    "days without a target add nothing",
    [{ kcal: 3000, target: null, plannedDeficitKcal: 300 }],
    { budget: 0, eaten: 0, projected: 0, forecast: 0, logged: 0 },
  ],
])("%s", (_name, days, expected) => {
  expect(totals(daysFrom(MONDAY, days))).toEqual(expected);
});

test("weeks are summed up from their logged days", () => {
  const thursday = shiftDay(MONDAY, -4);
  const planned = { plannedDeficitKcal: 300 };
  const days = daysFrom(thursday, [
    { kcal: 1800, ...planned },
    { kcal: 2001, target: null, ...planned },
    planned,
    {},
    ...[{}, {}, {}, { kcal: 900 }],
  ]);
  expect(maths.bucketByWeek(days)).toEqual([
    {
      weekStart: "2026-03-02",
      avgKcal: 1901,
      avgTarget: 2000,
      deficitKcal: 500,
      plannedDeficitKcal: 300,
      loggedDays: 2,
    },
    {
      weekStart: MONDAY,
      avgKcal: 0,
      avgTarget: 0,
      deficitKcal: 0,
      plannedDeficitKcal: 0,
      loggedDays: 0,
    },
  ]);
});

test.each([
  [9000, 14000, 16000, 9000 / 16000],
  [9000, 8000, 0, 1],
  [0, 0, 0, 0],
])("the marker for %d of %d, with %d eaten, stands at %d", (expected, budget, eaten, fraction) => {
  expect(maths.paceMarkerFraction(expected, budget, eaten)).toBe(fraction);
});

test("an average looks back by days, not by points", () => {
  const points = [
    { date: "2026-03-22", value: 80 },
    { date: "2026-03-22", value: 82 },
    // The clocks change in between.
    { date: "2026-03-29", value: 78 },
    { date: "2026-04-04", value: 74 },
  ];
  expect(movingAverageByDate(points)).toEqual([80, 81, 78, 76]);
});

test.each([
  [maths.weightChangeKg(1540), 2, "−0.20"],
  [0.004, 2, "0.00"],
  [-0.4, 0, "0"],
  [1350, 0, "+1,350"],
])("%d with %d decimals is shown as %s", (value, decimals, text) => {
  expect(formatSigned(value, "en-US", decimals)).toBe(text);
});
