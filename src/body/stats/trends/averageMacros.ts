import type { AnalysisDay } from "@/diet/targets/buildAnalysisDays";
import { mean } from "../weekMaths";

/** Of a logged day; a goal is 0 when no such day has one. */
export interface MacroAverages {
  kcal: number;
  kcalGoal: number;
  fat: number;
  fatGoal: number;
  carbs: number;
  carbsGoal: number;
  protein: number;
  proteinGoal: number;
}

/** Null when nothing is logged. */
export function averageMacros(days: readonly AnalysisDay[]): MacroAverages | null {
  const logged = days.filter((day) => day.logged);
  if (logged.length === 0) return null;
  const average = (amountOf: (day: AnalysisDay) => number | null | undefined) =>
    mean(logged.map(amountOf).filter((amount) => typeof amount === "number"));
  return {
    kcal: average(({ eatenKcal }) => eatenKcal),
    kcalGoal: average(({ targetKcal }) => targetKcal),
    fat: average(({ eaten }) => eaten.fat),
    fatGoal: average(({ target }) => target?.fat),
    carbs: average(({ eaten }) => eaten.carbs),
    carbsGoal: average(({ target }) => target?.carbs),
    protein: average(({ eaten }) => eaten.protein),
    proteinGoal: average(({ target }) => target?.protein),
  };
}
