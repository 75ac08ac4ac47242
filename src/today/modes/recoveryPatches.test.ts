import { isInRecoveryWindow } from "@/diet/modes/recoveryMode";
import { defaultProfile } from "@/records/defaultProfile";
import type { Profile } from "@/records/profile";
import { isRecoveryEndDue } from "./isRecoveryEndDue";
import {
  endRecoveryPatch,
  illnessPatch,
  keepRecoveryPatch,
  readRecoveryDays,
  recoveryAfterRacePatch,
  recoveryFromTodayPatch,
} from "./recoveryPatches";

test("recovery spares the day of a race, begins at once by hand, and goes on while one is ill", () => {
  const december = [28, 29, 30, 31].map((day) => `2026-12-${day}`);
  const daysOf = (patch: Partial<Profile>) =>
    december.filter((date) => isInRecoveryWindow({ ...defaultProfile, ...patch }, date));
  expect(daysOf(recoveryAfterRacePatch("2026-12-28", 2))).toEqual(["2026-12-29", "2026-12-30"]);
  expect(daysOf(recoveryFromTodayPatch("2026-12-29", 1))).toEqual(["2026-12-29", "2026-12-30"]);
  expect(daysOf(illnessPatch("2026-12-30"))).toEqual(["2026-12-30", "2026-12-31"]);
});

test.each([
  ["5", 5],
  ["5 days", 5],
  ["0", 1],
  ["40", 14],
  ["", null],
  ["x", null],
])("the days typed as %j", (text, days) => {
  expect(readRecoveryDays(text)).toBe(days);
});

const recovering: Profile = {
  ...defaultProfile,
  recovery_mode_active: true,
  recovery_start_date: "2026-12-28",
  recovery_end_date: "2026-12-31",
};

test("ending recovery cuts its days short, and leaves those of one that is over", () => {
  expect(endRecoveryPatch(recovering, "2026-12-29").recovery_end_date).toBe("2026-12-29");
  expect(endRecoveryPatch(recovering, "2027-01-03").recovery_end_date).toBe("2026-12-31");
});

test.each<[string, boolean, Partial<Profile>]>([
  ["2027-01-01", true, {}],
  ["2026-12-31", false, {}],
  ["2027-01-01", false, { recovery_last_reprompt_date: "2027-01-01" }],
  ["2027-01-02", true, { recovery_last_reprompt_date: "2027-01-01" }],
  ["2027-01-01", false, { recovery_end_date: null, recovery_reason: "illness" }],
  ["2027-01-01", false, { pre_event_active: true, pre_event_date: "2026-12-31" }],
])("whether the end of recovery is asked about on %s: %s with %j", (today, isDue, patch) => {
  expect(isRecoveryEndDue({ ...recovering, ...patch }, today)).toBe(isDue);
});

test("a recovery that is kept goes on today, and is asked about again tomorrow", () => {
  const kept = { ...recovering, ...keepRecoveryPatch("2027-01-03") };
  expect(isInRecoveryWindow(kept, "2027-01-03")).toBe(true);
  const isDue = (today: string) => isRecoveryEndDue(kept, today);
  expect([isDue("2027-01-03"), isDue("2027-01-04")]).toEqual([false, true]);
});
