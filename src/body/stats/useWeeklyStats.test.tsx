import { act, renderHook } from "@testing-library/react-native";
import { insertDeficitPhaseRows } from "@/db/rows/insertRows";
import { getDayTarget, upsertDailyTarget } from "@/db/tables/dailyTargets";
import { getDayEntries } from "@/db/tables/entries";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { calcEffectiveTarget } from "@/diet/targets/calcEffectiveTarget";
import { defaultProfile } from "@/records/defaultProfile";
import type { Profile } from "@/records/profile";
import { useWeeklyStats } from "./useWeeklyStats";
import * as maths from "./weekMaths";

/** Uses up 2,400 kcal a day. */
const profile: Profile = {
  ...defaultProfile,
  weight_kg: 80,
  rmr_override: 2000,
  activity_level: "sedentary",
};

const MONDAY = "2026-03-16";
const TUESDAY = "2026-03-17";
const WEDNESDAY = "2026-03-18";
const THURSDAY = "2026-03-19";
const FRIDAY = "2026-03-20";
const SUNDAY = "2026-03-22";

test("a week adds up, and its days have the targets that they have on their own screen", async () => {
  jest.useFakeTimers({ now: new Date(`${THURSDAY}T10:00`), doNotFake: ["setImmediate"] });
  const db = await openAppDatabase();
  const cut = { cut_id: "cut", start_date: "2026-03-10" };
  await insertDeficitPhaseRows(db, [
    { ...cut, id: "break", kind: "maintenance", reason: "diet_break", end_date: TUESDAY, kcal: 0 },
    { ...cut, id: "deficit", kind: "deficit", start_date: TUESDAY, kcal: 500 },
  ]);
  const setTarget = (date: string, kcal_target: number) =>
    upsertDailyTarget(db, date, { kcal_target, protein_g: 0, fat_g: 0, carbs_g: 0 });
  await addEntry(db, { date: MONDAY, kcal: 2500 });
  await addEntry(db, { date: MONDAY, kcal: 613, carbs_g: 77, entry_type: "activity" });
  await addEntry(db, { date: TUESDAY, kcal: 200, source: "auto_buffer" });
  await setTarget(WEDNESDAY, 1800);
  await addEntry(db, { date: WEDNESDAY, kcal: 1750 });
  await addEntry(db, { date: THURSDAY, kcal: 1200 });
  await addEntry(db, { date: FRIDAY, kcal: 600 });
  await setTarget(SUNDAY, 2500);

  const { result } = renderHook(() => useWeeklyStats(MONDAY, profile), {
    wrapper: withDatabase(db),
  });
  await act(() => new Promise(setImmediate));
  const { days } = result.current;
  expect(days.map(({ target }) => target)).toEqual([3014, 1900, 1800, 1900, 1900, 1900, 2500]);

  const { phases } = useDeficitPhasesStore.getState();
  for (const { date, target } of days) {
    const ownScreen = calcEffectiveTarget({
      ...{ date, profile, phases, today: THURSDAY, sessions: [], countPlannedKcal: false },
      override: await getDayTarget(db, date),
      entries: await getDayEntries(db, date),
    });
    expect([date, target]).toEqual([date, ownScreen.effectiveTargetKcal]);
  }

  const projected = 2500 + 1900 + 1750 + 1900 + 1900 + 1900 + 2500;
  expect({
    budget: maths.weekBudgetTotal(days),
    eaten: maths.weekEatenKcal(days, THURSDAY),
    projected: maths.weekProjectedKcal(days, THURSDAY),
    forecastDeficit: maths.weekForecastDeficitKcal(days, THURSDAY),
    loggedDeficit: maths.loggedDeficitKcal(days),
  }).toEqual({
    budget: 3014 + 1900 + 1800 + 1900 + 1900 + 1900 + 2500,
    eaten: 2500 + 1900 + 1750 + 1200,
    projected,
    forecastDeficit: 7 * 2400 + 613 - projected,
    loggedDeficit: 3 * 2400 + 613 - (2500 + 1750 + 1200),
  });
});
