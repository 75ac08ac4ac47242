import { act, renderHook, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import "@/i18n/i18n";
import { upsertDailyTarget } from "@/db/tables/dailyTargets";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useUIStore } from "@/diet/day/useUIStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { useDailyTargetAction } from "./useDailyTargetAction";

test("the way to a day's targets takes along what they are now", async () => {
  const navigate = jest.spyOn(router, "navigate").mockImplementation();
  const db = await openAppDatabase();
  useUIStore.setState({ currentDate: "2026-06-05" });
  const { result } = renderHook(useDailyTargetAction, { wrapper: withDatabase(db) });
  const open = async () => {
    navigate.mockClear();
    result.current.open();
    await waitFor(() => expect(navigate).toHaveBeenCalled());
    return navigate.mock.calls[0]?.[0];
  };

  expect(result.current.label).toBe("Edit daily target");
  expect(await open()).toBe("/daily-target?date=2026-06-05");

  const body = {
    weight_kg: 80,
    height_cm: 180,
    age: 35,
    sex: "male",
    activity_level: "light",
  } as const;
  const patch = { ...body, protein_override: 150 };
  await act(() => useProfileStore.getState().update(db, patch));
  const override = { kcal_target: 1900, protein_g: 0, fat_g: 0, carbs_g: 210 };
  await upsertDailyTarget(db, "2026-06-05", override);
  expect(result.current.label).toMatch(/^TDEE: \d+ kcal$/);
  expect(await open()).toMatch(
    /tdee=[\d.]+&currentKcal=1900&weightKg=80&proteinOverride=150&carbsOverride=210&estimatedCarbs=/,
  );
});
