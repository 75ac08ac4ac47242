import "@/i18n/i18n";
import { act } from "@testing-library/react-native";
import { insertDish } from "@/db/tables/dishes";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { DailyImpactCard } from "@/food/portion/DailyImpactCard";
import { openScreens } from "@/shell/testing/openScreens";
import { todayISO } from "@/values/dates";
import { LogDishScreen } from "./LogDishScreen";

jest.mock("@/food/portion/DailyImpactCard", () => ({ DailyImpactCard: jest.fn(() => null) }));

test("the day stands beside the dish from the first drawing on", async () => {
  const db = await openAppDatabase();
  await insertDish(db, "soup", "Soup", []);
  await addEntry(db, { date: todayISO(), kcal: 400 });
  await openScreens(db, { "log-dish": LogDishScreen }, ["/log-dish?dishId=soup"]);
  await act(() => jest.advanceTimersByTimeAsync(100));
  const shown = jest.mocked(DailyImpactCard).mock.calls.map(([{ beforeKcal }]) => beforeKcal);
  expect(new Set(shown)).toEqual(new Set([400]));
});
