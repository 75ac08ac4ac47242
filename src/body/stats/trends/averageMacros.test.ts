import type { AnalysisDay } from "@/diet/targets/buildAnalysisDays";
import { averageMacros } from "./averageMacros";

const day: AnalysisDay = {
  date: "2026-03-05",
  logged: true,
  eatenKcal: 2000,
  targetKcal: 2100,
  tdee: null,
  burnedKcal: 0,
  eaten: { fat: 60, carbs: 200, protein: 100, fiber: 20 },
  target: { fat: 70, carbs: 220, protein: 120, fiber: 30 },
};

test("only logged days count, and for a goal only those that have one", () => {
  const days = [
    day,
    { ...day, eatenKcal: 1000, targetKcal: null, target: null },
    { ...day, logged: false, eatenKcal: 0, targetKcal: 3000 },
  ];
  expect(averageMacros(days)).toMatchObject({ kcal: 1500, kcalGoal: 2100, fat: 60, fatGoal: 70 });
  expect(averageMacros(days.slice(1, 2))).toMatchObject({ kcalGoal: 0, proteinGoal: 0 });
  expect(averageMacros(days.slice(2))).toBeNull();
});
