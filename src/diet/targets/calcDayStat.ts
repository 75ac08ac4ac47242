import { type DeficitPhase, deficitForDate } from "@/diet/cut/deficitForDate";
import { modeTargetOverrides } from "@/diet/modes/modeTargetOverrides";
import { withPastModes } from "@/diet/modes/withPastModes";
import type { DayStatsRow } from "@/records/dayStats.types";
import type { Profile } from "@/records/profile";
import type { DailyTargetRow } from "@/records/rows.types";
import { roundAmount, wholeOrNull } from "@/values/numbers";
import { calcDailyTargets, type DayTargetOptions } from "./calcDailyTargets";

/** The eaten energy of a day next to its target, all in whole kcal. */
export interface DayStat {
  date: string;
  kcal: number;
  /** Whether the eaten energy tells about the day, or the food was just not logged. */
  isLogged: boolean;
  /** Null when the profile lacks what it is made of; so is `tdee`. */
  target: number | null;
  tdee: number | null;
  activityKcal: number;
  isFuture: boolean;
  /** How far the target lies below what the day uses up; negative when it lies above. */
  plannedDeficitKcal: number;
}

export function calcDayStat(
  date: string,
  profile: Profile,
  row: DayStatsRow | null | undefined,
  overrideKcal: number | null | undefined,
  today: string,
  phases: readonly DeficitPhase[],
): DayStat {
  const kcal = roundAmount(row?.food_kcal ?? 0);
  const activityKcal = roundAmount(row?.activity_kcal ?? 0);
  const { kcalTarget, tdee } = calcDailyTargets(profile, {
    ...dayTargetOpts(date, profile, activityKcal, overrideKcal, phases),
    extraCarbsG: burnedCarbsG(row),
  });
  const target = wholeOrNull(kcalTarget);
  return {
    date,
    kcal,
    isLogged: kcal > 0 && (row?.has_logged_food ?? true),
    target,
    tdee,
    activityKcal,
    isFuture: date > today,
    plannedDeficitKcal:
      target === null || tdee === null
        ? deficitForDate(phases, date)
        : // Not that of the cut: the day may have a target of its own, or one raised by its macros.
          tdee + activityKcal - target,
  };
}

/** In whole grams, as the day's own screen counts it. */
export function burnedCarbsG(row: DayStatsRow | null | undefined): number {
  return roundAmount(row?.activity_carbs_g ?? 0);
}

/** What the date's mode, cut phase and own targets change about the profile's targets. */
export function dayTargetOpts(
  date: string,
  profile: Profile,
  extraKcal: number,
  overrideKcal: number | null | undefined,
  phases: readonly DeficitPhase[],
  override?: Pick<DailyTargetRow, "protein_g" | "carbs_g"> | null,
): DayTargetOptions {
  const mode = modeTargetOverrides(withPastModes(profile, date), date);
  return {
    extraKcal,
    kcalOverride: overrideKcal ?? null,
    deficitKcal: deficitForDate(phases, date),
    // A stored 0 stands for a macro that the day leaves alone.
    proteinDayOverrideG: override?.protein_g || null,
    carbsDayOverrideG: override?.carbs_g || null,
    carbsBaseOverrideG: mode.carbsBaseOverrideG,
    fiberOverrideG: mode.fiberOverrideG,
    proteinFloorG: mode.proteinFloorG,
  };
}
