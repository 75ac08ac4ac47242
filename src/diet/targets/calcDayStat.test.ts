import type { DeficitPhase } from "@/diet/cut/deficitForDate";
import { rememberModes } from "@/diet/modes/withPastModes";
import type { DayStatsRow } from "@/records/dayStats.types";
import { defaultProfile } from "@/records/defaultProfile";
import type { Profile } from "@/records/profile";
import { buildAnalysisDays } from "./buildAnalysisDays";
import { calcCarryOverKcal } from "./calcCarryOverKcal";
import { calcDayStat } from "./calcDayStat";
import { carryOverDays } from "./carryOverDays";

// Burns 1920 kcal a day.
const ola: Profile = {
  ...defaultProfile,
  weight_kg: 60,
  sex: "female",
  age: 40,
  rmr_override: 1600,
  activity_level: "sedentary",
  protein_override: 100,
  carbs_override: 150,
};

const cut: DeficitPhase[] = [
  {
    id: "deficit",
    cut_id: "cut",
    kind: "deficit",
    reason: null,
    start_date: "2026-03-01",
    end_date: "2026-03-11",
    kcal: 320,
  },
  {
    id: "break",
    cut_id: "cut",
    kind: "maintenance",
    reason: "diet_break",
    start_date: "2026-03-11",
    end_date: null,
    kcal: null,
  },
];

function row(date: string, food_kcal: number, changes: Partial<DayStatsRow> = {}): DayStatsRow {
  return {
    date,
    food_kcal,
    // 80.5, as a sum of foods.
    protein_g: 80.49999999999999,
    fat_g: 60.4,
    carbs_g: 200,
    fiber_g: 20,
    activity_kcal: 0,
    ...changes,
  };
}

test("a day of a cut, a diet break and a day to come", () => {
  const trained = row("2026-03-10", 1700.5, { activity_kcal: 299.5 });
  expect(calcDayStat("2026-03-10", ola, trained, null, "2026-03-10", cut)).toEqual({
    date: "2026-03-10",
    kcal: 1701,
    isLogged: true,
    target: 1900,
    tdee: 1920,
    activityKcal: 300,
    isFuture: false,
    plannedDeficitKcal: 320,
  });
  expect(calcDayStat("2026-03-10", ola, trained, 1500, "2026-03-11", cut).target).toBe(1800);
  expect(calcDayStat("2026-03-12", ola, undefined, null, "2026-03-11", cut)).toMatchObject({
    kcal: 0,
    isLogged: false,
    target: 1920,
    isFuture: true,
    plannedDeficitKcal: 0,
  });
});

test("what a fuel plan asked to eat is no surplus once it is over", () => {
  const race = { pre_event_date: "2026-03-13", pre_event_tier: "long" as const };
  const running = { ...ola, ...race, pre_event_active: true };
  const change = (before: Profile, patch: Partial<Profile>, date: string): Profile => {
    const after = { ...before, ...patch };
    return { ...after, past_modes: rememberModes(before, after, date) };
  };
  const off = { pre_event_active: false };
  const targetOf = (profile: Profile, phases: DeficitPhase[] = []) =>
    calcDayStat("2026-03-12", profile, null, null, "2026-03-30", phases).target;
  expect(targetOf(running)).toBe(3232);
  expect(targetOf(change(running, off, "2026-03-14"))).toBe(3232);
  expect(targetOf(change(running, { pre_event_date: "2026-03-20" }, "2026-03-14"))).toBe(3232);
  // Ended by hand before that day.
  expect(targetOf(change(running, off, "2026-03-12"))).toBe(1920);
  // Begun after that day, and ended at once or after the race.
  const begun = change(ola, running, "2026-03-13");
  expect(targetOf(begun)).toBe(1920);
  expect(targetOf(change(begun, off, "2026-03-13"))).toBe(1920);
  const late = { ...cut[0], end_date: "2026-03-13" } as DeficitPhase;
  expect(targetOf(change(begun, off, "2026-03-14"), [late])).toBe(1600);
});

test("a day with nothing but the auto meal is no day of hunger", () => {
  const rows = [
    row("2026-03-12", 2000),
    row("2026-03-11", 100, { has_logged_food: false }),
    row("2026-03-10", 1200, { has_logged_food: true }),
  ];
  const overrides = [{ date: "2026-03-10", kcal_target: 1800, protein_g: 0, carbs_g: 0 }];
  const days = carryOverDays(ola, rows, overrides, cut);
  expect(days).toEqual([
    { eatenKcal: 1200, targetKcal: 1800 },
    { eatenKcal: 2000, targetKcal: 1920 },
  ]);

  const [autoMealOnly] = buildAnalysisDays(["2026-03-11"], ola, rows, overrides, cut);
  expect(autoMealOnly).toMatchObject({ logged: false, eatenKcal: 100, targetKcal: 1920 });
});

test("surpluses and shortfalls of the last three days add up", () => {
  const days = [5000, 1450, 2500, 1900].map((eatenKcal) => ({ eatenKcal, targetKcal: 2000 }));
  const today = {
    targetKcal: 2000,
    deficitKcal: 300,
    rmr: 1600,
    isTrainingDay: false,
    skip: false,
  };
  // 550 kcal missing and 200 too many, spread over three days.
  expect(calcCarryOverKcal({ ...today, days })).toBe(117);
});

test("days of an analysis", () => {
  const dates = ["2026-03-10", "2026-03-12"];
  const overrides = [{ date: "2026-03-10", kcal_target: 1500, protein_g: 120, carbs_g: 0 }];
  expect(buildAnalysisDays(dates, ola, [row("2026-03-10", 1600)], overrides, cut)).toEqual([
    {
      date: "2026-03-10",
      logged: true,
      eatenKcal: 1600,
      targetKcal: 1500,
      tdee: 1920,
      burnedKcal: 0,
      eaten: { fat: 60, carbs: 200, protein: 81, fiber: 20 },
      target: { fat: 48, carbs: 150, protein: 120, fiber: 25 },
    },
    {
      date: "2026-03-12",
      logged: false,
      eatenKcal: 0,
      targetKcal: 1920,
      tdee: 1920,
      burnedKcal: 0,
      eaten: { fat: 0, carbs: 0, protein: 0, fiber: 0 },
      target: { fat: 102, carbs: 150, protein: 100, fiber: 25 },
    },
  ]);
  const unknown = { ...ola, carbs_override: null, weight_kg: null };
  expect(buildAnalysisDays(dates, unknown, [], [], cut)[1]).toMatchObject({
    targetKcal: 1920,
    target: null,
  });
});
