import { defaultProfile } from "@/records/defaultProfile";
import type { Profile } from "@/records/profile";
import { calcAutoBufferMacros } from "./calcAutoBufferMacros";
import { calcDailyTargets, type DayTargetOptions } from "./calcDailyTargets";

const adam: Partial<Profile> = {
  weight_kg: 70,
  height_cm: 175,
  age: 30,
  sex: "male",
  activity_level: "moderate",
};

// Half a kcal and half a gram go up: 1772.5 kcal at rest and 148.5 g of protein.
const marek: Partial<Profile> = {
  weight_kg: 82.5,
  height_cm: 178,
  age: 34,
  sex: "male",
  activity_level: "moderate",
  training_background: "heavy",
};

const ewa: Partial<Profile> = {
  weight_kg: 61.3,
  height_cm: 167.5,
  age: 50,
  sex: "female",
  activity_level: "light",
  training_background: "light",
};

const zofia: Partial<Profile> = {
  weight_kg: 50,
  height_cm: 160,
  age: 60,
  sex: "female",
  activity_level: "sedentary",
  training_background: "competitive",
};

type Targets = [
  kcal: number | null,
  protein: number | null,
  fat: number | null,
  carbs: number | null,
  fiber: number,
];

test.each<[string, Partial<Profile>, DayTargetOptions, Targets]>([
  // 2556 kcal without a deficit; the macros add up to 2141 and fat takes the rest.
  ["a day of a cut", adam, { deficitKcal: 300 }, [2256, 112, 70, 295, 38]],
  [
    "the same with a damaged profile",
    { ...adam, training_background: "constructor" as never },
    { deficitKcal: 300 },
    [2256, 112, 70, 295, 38],
  ],
  ["a heavier man's day of a cut", marek, { deficitKcal: 300 }, [2448, 149, 83, 276, 38]],
  ["his diet break", marek, { deficitKcal: 0 }, [2748, 149, 83, 351, 38]],
  ["a woman's day of a cut", ewa, { deficitKcal: 150 }, [1567, 86, 61, 169, 25]],
  [
    "sports whose carbohydrate is half of its energy",
    adam,
    { deficitKcal: 300, extraKcal: 400, extraCarbsG: 50 },
    [2656, 112, 92, 345, 38],
  ],
  // Of the 2761 kcal 833 are left for fat: 93 g, which are 4 kcal more.
  ["sports without carbohydrate", adam, { extraKcal: 205 }, [2765, 112, 93, 370, 38]],
  // 1247 kcal less 700; 100 g of protein and 40 g of fat need more than that.
  ["a deficit that the floors stop", zofia, { deficitKcal: 700 }, [760, 100, 40, 0, 21]],
  ["a deficit above the whole day", zofia, { deficitKcal: 3000 }, [760, 100, 40, 0, 21]],
  [
    "a target of the day's own with sports",
    { ...adam, carbs_override: 300 },
    { kcalOverride: 1500, extraKcal: 300, proteinFloorG: 126 },
    [1800, 126, 57, 300, 38],
  ],
  // The estimate still makes room for 112 g of protein.
  ["an illness", adam, { proteinFloorG: 126, deficitKcal: 0 }, [2556, 126, 64, 370, 38]],
  [
    "a day's own macros under a fuel plan",
    adam,
    {
      carbsBaseOverrideG: 700,
      carbsDayOverrideG: 200,
      proteinDayOverrideG: 80,
      fiberOverrideG: 15,
    },
    [3633, 80, 57, 700, 15],
  ],
  [
    "no weight, but a known resting rate",
    { rmr_override: 1800, activity_level: "unheard of" },
    { extraKcal: 100 },
    [2260, null, null, null, 30],
  ],
  [
    "a weight and carbohydrate, but no activity level",
    { weight_kg: 70, carbs_override: 200, rmr_override: 1700 },
    {},
    [1752, 112, 56, 200, 30],
  ],
  ["no age", { ...adam, age: null }, { extraKcal: 100 }, [null, 112, null, null, 30]],
  ["an empty profile", {}, {}, [null, null, null, null, 30]],
])("%s", (_, profile, options, expected) => {
  const targets = calcDailyTargets({ ...defaultProfile, ...profile }, options);
  const { kcalTarget, protein_g, fat_g, carbs_g, fiber_g } = targets;
  expect([kcalTarget, protein_g, fat_g, carbs_g, fiber_g]).toEqual(expected);
});

test("the auto meal is mostly carbohydrate", () => {
  expect(calcAutoBufferMacros(100)).toEqual({
    kcal: 100,
    carbs_g: 17.5,
    protein_g: 3.75,
    fat_g: 1.67,
  });
  expect(calcAutoBufferMacros(-50)).toEqual({ kcal: 0, carbs_g: 0, protein_g: 0, fat_g: 0 });
});
