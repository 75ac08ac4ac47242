import type { DeficitPhase } from "@/diet/cut/deficitForDate";
import type { DayStatsRow } from "@/records/dayStats.types";
import type { Profile } from "@/records/profile";
import { byDate } from "@/values/dates";
import type { DayOverrideRow } from "./buildAnalysisDays";
import type { CarryOverDay } from "./calcCarryOverKcal";
import { calcDayStat } from "./calcDayStat";

/**
 * The days that count for the carry-over, oldest first. They are judged by the targets that the
 * profile gives them now. A day without logged food is not one of hunger and is left out.
 */
export function carryOverDays(
  profile: Profile,
  rows: readonly DayStatsRow[],
  overrides: readonly DayOverrideRow[],
  phases: readonly DeficitPhase[],
): CarryOverDay[] {
  const kcalOverrides = new Map(overrides.map(({ date, kcal_target }) => [date, kcal_target]));
  return [...rows]
    .sort(byDate)
    .map((row) =>
      calcDayStat(row.date, profile, row, kcalOverrides.get(row.date), row.date, phases),
    )
    .flatMap(({ isLogged, kcal, target }) =>
      isLogged && target !== null ? [{ eatenKcal: kcal, targetKcal: target }] : [],
    );
}
