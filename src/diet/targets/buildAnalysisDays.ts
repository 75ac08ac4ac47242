import type { DeficitPhase } from "@/diet/cut/deficitForDate";
import type { DayStatsRow } from "@/records/dayStats.types";
import type { Profile } from "@/records/profile";
import type { DailyTargetRow } from "@/records/rows.types";
import type { MacroGrams } from "@/records/totals";
import { roundAmount, roundWhole } from "@/values/numbers";
import { calcDailyTargets, type DayTargetOptions } from "./calcDailyTargets";
import { burnedCarbsG, calcDayStat, dayTargetOpts } from "./calcDayStat";

export type DayOverrideRow = Pick<DailyTargetRow, "date" | "kcal_target" | "protein_g" | "carbs_g">;

/** A day as the trends and the diet analysis look at it, in whole kcal and grams. */
export interface AnalysisDay {
  date: string;
  logged: boolean;
  eatenKcal: number;
  targetKcal: number | null;
  tdee: number | null;
  burnedKcal: number;
  eaten: MacroGrams;
  target: MacroGrams | null;
}

export function buildAnalysisDays(
  dates: readonly string[],
  profile: Profile,
  rows: readonly DayStatsRow[],
  overrides: readonly DayOverrideRow[],
  phases: readonly DeficitPhase[],
): AnalysisDay[] {
  const rowsByDate = new Map(rows.map((row) => [row.date, row]));
  const overridesByDate = new Map(overrides.map((override) => [override.date, override]));

  return dates.map((date) => {
    const row = rowsByDate.get(date);
    const override = overridesByDate.get(date);
    const stat = calcDayStat(date, profile, row, override?.kcal_target, date, phases);
    return {
      date,
      logged: stat.isLogged,
      eatenKcal: stat.kcal,
      targetKcal: stat.target,
      tdee: stat.tdee,
      burnedKcal: stat.activityKcal,
      eaten: {
        fat: roundAmount(row?.fat_g ?? 0),
        carbs: roundAmount(row?.carbs_g ?? 0),
        protein: roundAmount(row?.protein_g ?? 0),
        fiber: roundAmount(row?.fiber_g ?? 0),
      },
      target: macroTargets(profile, {
        ...dayTargetOpts(date, profile, stat.activityKcal, override?.kcal_target, phases, override),
        extraCarbsG: burnedCarbsG(row),
      }),
    };
  });
}

function macroTargets(profile: Profile, options: DayTargetOptions): MacroGrams | null {
  const { fat_g, carbs_g, protein_g, fiber_g } = calcDailyTargets(profile, options);
  if (fat_g === null || carbs_g === null || protein_g === null) return null;
  return {
    fat: roundWhole(fat_g),
    carbs: roundWhole(carbs_g),
    protein: roundWhole(protein_g),
    fiber: roundWhole(fiber_g),
  };
}
