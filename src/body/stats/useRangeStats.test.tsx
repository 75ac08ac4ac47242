import { act, renderHook } from "@testing-library/react-native";
import { upsertDailyTarget } from "@/db/tables/dailyTargets";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { defaultProfile } from "@/records/defaultProfile";
import { shiftDay, todayISO } from "@/values/dates";
import { useRangeStats } from "./useRangeStats";

test("a range stays until the next one is there, and an unread one is no empty one", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const db = await openAppDatabase();
  const today = todayISO();
  const yesterday = shiftDay(today, -1);
  await addEntry(db, { date: yesterday, kcal: 900 });
  await upsertDailyTarget(db, today, { kcal_target: 1800, protein_g: 0, fat_g: 0, carbs_g: 0 });

  const { result, rerender } = renderHook(
    ([start, end]: [string, string]) => useRangeStats(start, end, defaultProfile),
    { wrapper: withDatabase(db), initialProps: [yesterday, shiftDay(today, 1)] },
  );
  const shown = () => {
    const { days, loading, error } = result.current;
    return { days: days.map(({ date, kcal, target }) => [date, kcal, target]), loading, error };
  };
  const settle = () => act(() => new Promise(setImmediate));
  const week = [
    [yesterday, 900, null],
    [today, 0, 1800],
    [shiftDay(today, 1), 0, null],
  ];
  expect(shown()).toEqual({ days: [], loading: true, error: false });
  await settle();
  expect(shown()).toEqual({ days: week, loading: false, error: false });

  await act(() => db.exec("ALTER TABLE daily_targets RENAME TO away"));
  rerender([today, today]);
  expect(shown()).toEqual({ days: week, loading: true, error: false });
  await settle();
  expect(shown()).toEqual({ days: [], loading: false, error: true });
});
