import { defaultProfile } from "@/records/defaultProfile";
import type { Profile } from "@/records/profile";
import { calcRaceModeLevel } from "./calcRaceModeLevel";
import { calcRecoveryProteinFloorG, clampRecoveryDays, isInRecoveryWindow } from "./recoveryMode";

test("both ends belong to a recovery window, which may be open", () => {
  const window: Profile = {
    ...defaultProfile,
    recovery_mode_active: true,
    recovery_start_date: "2026-06-11",
    recovery_end_date: "2026-06-20",
  };
  const daysInside = (changes: Partial<Profile>) =>
    ["2026-06-10", "2026-06-11", "2026-06-20", "2026-06-21"].filter((date) =>
      isInRecoveryWindow({ ...window, ...changes }, date),
    );
  expect(daysInside({})).toEqual(["2026-06-11", "2026-06-20"]);
  expect(daysInside({ recovery_end_date: null })).toHaveLength(3);
  expect(daysInside({ recovery_mode_active: false })).toEqual([]);
});

test("bounds", () => {
  expect([0, 2.5, 30].map(clampRecoveryDays)).toEqual([1, 3, 14]);
  expect(calcRecoveryProteinFloorG(72.5, true)).toBe(131);
  expect(calcRecoveryProteinFloorG(null, true)).toBeNull();
  expect([2500, 2501, 5000, 5001].map((kcal) => calcRaceModeLevel(kcal, 2500, 5000))).toEqual([
    "none",
    "soft",
    "soft",
    "hard",
  ]);
});
