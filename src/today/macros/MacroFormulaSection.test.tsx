import { render, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { calcDailyTargets, type DayTargetOptions } from "@/diet/targets/calcDailyTargets";
import { defaultProfile } from "@/records/defaultProfile";
import type { Profile } from "@/records/profile";
import type { MacroGrams } from "@/records/totals";
import { MacroFormulaSection } from "./MacroFormulaSection";

const jan: Partial<Profile> = {
  weight_kg: 80,
  height_cm: 180,
  age: 35,
  sex: "male",
  activity_level: "moderate",
};

test.each<[keyof MacroGrams, Partial<Profile>, DayTargetOptions, string[]]>([
  ["protein", jan, {}, ["= 80 × 1.6", "= 128 g / day"]],
  [
    "protein",
    jan,
    { proteinFloorG: 144 },
    ["= 144 g / day", "The minimum for this day is 144 g, to help you recover."],
  ],
  [
    "protein",
    { protein_override: 150 },
    {},
    [
      "Fill in your weight to see your estimate.",
      "You set protein to 150 g in your profile, so the formula isn't used.",
    ],
  ],
  ["fat", jan, { deficitKcal: 0 }, ["= (2,720 − 128 × 4 − 372 × 4) ÷ 9", "= 80 g / day"]],
  ["carbs", jan, { extraCarbsG: 60 }, ["372 (base) + 60 (activity) = 432 g", "= 432 g / day"]],
  ["carbs", {}, {}, ["Fill in all profile fields to see your estimate."]],
])("%s of %j on a day with %j", (metric, values, options, texts) => {
  const profile = { ...defaultProfile, ...values };
  render(
    <MacroFormulaSection
      {...calcDailyTargets(profile, options)}
      metric={metric}
      profile={profile}
      burnedCarbs={options.extraCarbsG ?? undefined}
      proteinFloorG={options.proteinFloorG}
    />,
  );
  for (const text of texts) screen.getByText(text);
  const results = texts.filter((text) => text.endsWith("/ day"));
  expect(screen.queryAllByText(/\/ day$/)).toHaveLength(results.length);
});
