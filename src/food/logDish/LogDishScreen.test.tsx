import "@/i18n/i18n";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { insertDish } from "@/db/tables/dishes";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { DailyImpactCard } from "@/food/portion/DailyImpactCard";
import { openScreens } from "@/shell/testing/openScreens";
import { todayISO } from "@/values/dates";
import { LogDishScreen } from "./LogDishScreen";

jest.mock("@/food/editors/goToDashboardForLoggedDate");
jest.mock("@/food/portion/DailyImpactCard", () => ({ DailyImpactCard: jest.fn(() => null) }));

const soup = {
  food_name: "Soup",
  weight: 300,
  kcal_per_100: 100,
  protein_per_100: 0,
  fat_per_100: 0,
  carbs_per_100: 0,
  fiber_per_100: 0,
  macro_mode: "per100",
  pieces: null,
} as const;

test("the day stands beside the dish from the first drawing on, and never counts it twice", async () => {
  const db = await openAppDatabase();
  await insertDish(db, "soup", "Soup", [soup]);
  await addEntry(db, { date: todayISO(), kcal: 400 });
  await openScreens(db, { "log-dish": LogDishScreen }, ["/log-dish?dishId=soup"]);
  await act(() => jest.advanceTimersByTimeAsync(100));
  fireEvent.press(screen.getByRole("button", { name: "Add to log" }));
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(await db.all("SELECT kcal FROM entries WHERE dish_id IS NOT NULL")).toEqual([
    { kcal: 300 },
  ]);
  const shown = jest.mocked(DailyImpactCard).mock.calls.map(([{ beforeKcal }]) => beforeKcal);
  expect(new Set(shown)).toEqual(new Set([400]));
});
