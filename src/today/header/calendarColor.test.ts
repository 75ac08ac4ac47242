import type { DayStat } from "@/diet/targets/calcDayStat";
import { calendarColor } from "./calendarColor";

const day: DayStat = {
  date: "2026-06-05",
  kcal: 2000,
  isLogged: true,
  target: 2000,
  tdee: 2400,
  activityKcal: 0,
  isFuture: false,
  plannedDeficitKcal: 0,
};

test.each<[string, Partial<DayStat>, string | null]>([
  ["on the target", {}, "success"],
  ["over the target", { kcal: 2400 }, "warning"],
  ["over what was used up", { kcal: 2401 }, "dangerStrong"],
  ["with a training that used up the rest", { kcal: 2700, activityKcal: 300 }, "warning"],
  ["over the target, who knows by how much", { kcal: 9000, tdee: null }, "warning"],
  ["without a target", { target: null }, null],
  ["with nothing but the automatic meal", { kcal: 100, isLogged: false }, null],
  ["that is still to come", { isFuture: true }, null],
])("a day %s", (_, changes, color) => {
  expect(calendarColor({ ...day, ...changes })).toBe(color);
});
