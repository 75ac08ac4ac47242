import { act, fireEvent, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { getDayTarget, upsertDailyTarget } from "@/db/tables/dailyTargets";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import { openScreens } from "@/shell/testing/openScreens";
import { todayISO } from "@/values/dates";
import { DailyTargetModal } from "./DailyTargetModal";

const DAY = "2026-03-05";
const COMPUTED = "tdee=2256&weightKg=80&estimatedCarbs=200";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
});

const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

const open = (query: string) =>
  openScreens(db, { "daily-target": DailyTargetModal }, [`/daily-target?${query}`]);

const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

async function press(name: string) {
  fireEvent.press(screen.getByText(name));
  await settle();
}

test.each([
  [
    "fat takes what is left",
    `date=${DAY}&${COMPUTED}`,
    { "Total calories": "2000,5", Protein: "150" },
    DAY,
    { kcal_target: 2000.5, protein_g: 150, carbs_g: 200, fat_g: 67 },
  ],
  [
    "no protein means the automatic amount",
    `date=${DAY}&${COMPUTED}`,
    { Protein: "0" },
    DAY,
    { kcal_target: 2256, protein_g: 128, carbs_g: 200, fat_g: 105 },
  ],
  [
    "without a weight the macros are left alone, and a day that doesn't exist is today",
    "date=2026-02-30",
    { "Total calories": "1800" },
    todayISO(),
    { kcal_target: 1800, protein_g: 0, carbs_g: 0, fat_g: 0 },
  ],
])("%s", async (_case, query, typed, date, saved) => {
  const app = await open(query);
  for (const [label, text] of Object.entries(typed)) type(label, text);
  await press("Save target");
  expect(await getDayTarget(db, date)).toEqual(saved);
  expect(app.getPathname()).toBe("/");
});

test("a target that is no amount is not saved", async () => {
  await upsertDailyTarget(db, DAY, { kcal_target: 2000, protein_g: 150, fat_g: 67, carbs_g: 200 });
  const app = await open(`date=${DAY}&currentKcal=2000&proteinOverride=150&${COMPUTED}`);
  type("Total calories", "0");
  await press("Save target");
  expect(screen.getByText("Enter a valid calorie target")).toBeTruthy();
  expect(await getDayTarget(db, DAY)).toMatchObject({ kcal_target: 2000 });
  expect(app.getPathname()).toBe("/daily-target");
});
