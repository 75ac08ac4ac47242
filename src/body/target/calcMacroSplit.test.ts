import { defaultProfile } from "@/records/defaultProfile";
import type { Profile } from "@/records/profile";
import { calcMacroSplit } from "./calcMacroSplit";

/** Needs 2,500 kcal. */
const profile: Profile = {
  ...defaultProfile,
  rmr_override: 2500 / 1.2,
  activity_level: "sedentary",
};

test.each([
  [
    "fat takes the rest",
    { carbsG: 200 },
    { protein: 128, fat: 76, fatFloorG: 64, isFatAtFloor: false, totalKcal: 1996 },
  ],
  [
    "fat never drops below its minimum",
    { carbsG: 300, proteinG: 150 },
    { protein: 150, fat: 64, isFatAtFloor: true, totalKcal: 2376, differenceKcal: 376 },
  ],
])("%s", (_name, inputs, expected) => {
  const base = { kcal: 2000, weightKg: 80, proteinG: 0, profile };
  expect(calcMacroSplit({ ...base, ...inputs })).toMatchObject(expected);
});
