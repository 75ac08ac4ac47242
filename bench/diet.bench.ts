import { getDailyTargetsRange } from "@/db/tables/dailyTargets";
import { getPhases } from "@/db/tables/deficitPhases";
import { getStatsRange } from "@/db/tables/entryStats";
import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import { buildAnalysisDays } from "@/diet/targets/buildAnalysisDays";
import { calcCarryOverKcal } from "@/diet/targets/calcCarryOverKcal";
import { calcEffectiveTarget } from "@/diet/targets/calcEffectiveTarget";
import { carryOverDays } from "@/diet/targets/carryOverDays";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { defaultProfile } from "@/records/defaultProfile";
import type { Profile } from "@/records/profile";
import { shiftDay, todayISO } from "@/values/dates";
import { addFiveYears } from "./addFiveYears";
import { measure } from "./compare";

const today = todayISO();
const daysBack = (count: number) => shiftDay(today, -count);
const year = Array.from({ length: 365 }, (_, n) => daysBack(364 - n));

const profile: Profile = {
  ...defaultProfile,
  weight_kg: 80,
  height_cm: 180,
  age: 35,
  sex: "male",
  activity_level: "moderate",
  pre_event_active: true,
  pre_event_date: shiftDay(today, 20),
  pre_event_tier: "ultra",
};

export default async function measureDiet() {
  const db = openTestDatabase();
  await migrateDbIfNeeded(db);
  await addFiveYears(db, today);
  const phases = await getPhases(db);
  const readSums = (from: string, to: string) =>
    Promise.all([getStatsRange(db, from, to), getDailyTargetsRange(db, from, to)]);

  const [rows, overrides] = await readSums(daysBack(3), daysBack(1));
  await measure("the targets of a day", 1, () => {
    const entries = [{ entry_type: "activity", kcal: 500, carbs_g: 60 } as const];
    const day = { date: today, today, profile, phases, override: null, entries, sessions: [] };
    const base = calcEffectiveTarget({ ...day, countPlannedKcal: true });
    const carryOverKcal = calcCarryOverKcal({
      days: carryOverDays(profile, rows, overrides, phases),
      targetKcal: base.targets.kcalTarget ?? 0,
      deficitKcal: base.deficitKcal,
      rmr: base.targets.rmr ?? 0,
      isTrainingDay: base.isTrainingDay,
      skip: false,
    });
    return calcEffectiveTarget({ ...day, countPlannedKcal: true }, carryOverKcal);
  });
  await measure("a year of day statistics", 20, async () => {
    const [yearRows, yearOverrides] = await readSums(daysBack(364), today);
    return buildAnalysisDays(year, profile, yearRows, yearOverrides, phases);
  });
  await db.close();
}
