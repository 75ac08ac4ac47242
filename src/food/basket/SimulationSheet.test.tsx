import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import "@/i18n/i18n";
import { getFoodHistory } from "@/db/tables/entries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { useUIStore } from "@/diet/day/useUIStore";
import type { Database } from "@/platform/database/database.types";
import { useToastStore } from "@/ui/overlays/ToastHost";
import { shiftDay, todayISO } from "@/values/dates";
import { SimulationSheet } from "./SimulationSheet";

const basket = useSimulationBasketStore.getState;
const macros = { protein_g: 0, fat_g: 0, carbs_g: 0, fiber_g: 0 };

let db: Database;
beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ["setImmediate"], now: new Date("2026-03-05T12:00:00") });
  db = await openAppDatabase();
  useSimulationBasketStore.setState(useSimulationBasketStore.getInitialState());
  for (const food_name of ["Egg", "Leek", "Bread"]) {
    await basket().add(db, { food_name, quantity: 50, kcal: 80, ...macros, tag_id: null });
  }
  useUIStore.getState().setCurrentDate(todayISO());
  render(<SimulationSheet />, { wrapper: withDatabase(db) });
});
afterEach(() => jest.useRealTimers());

const settle = async () => {
  for (let round = 0; round < 20; round++) await act(() => new Promise(setImmediate));
  act(() => jest.advanceTimersByTime(1000));
};
const names = (rows: readonly { food_name: string }[]) => rows.map(({ food_name }) => food_name);

async function logEverything() {
  act(basket().openSheet);
  await settle();
  expect(screen.queryByText("Log everything")).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: "More actions" }));
  await settle();
  fireEvent.press(screen.getByText("Log everything"));
  await settle();
}

test("all active items are logged today, whatever day is shown", async () => {
  act(() => useUIStore.getState().setCurrentDate(shiftDay(todayISO(), -1)));
  await basket().toggleActive(db, basket().items[1]?.id ?? "");
  await logEverything();
  const log = await getFoodHistory(db);
  expect(names(log)).toEqual(["Bread", "Egg"]);
  expect(new Set(log.map(({ date }) => date))).toEqual(new Set([todayISO()]));
  expect(names(basket().items)).toEqual(["Leek"]);
  expect(basket().sheetVisible).toBe(false);
});

test("an item that can't be logged is told, and stays with those after it", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec(
    `CREATE TRIGGER refuse BEFORE INSERT ON entries WHEN new.food_name = 'Leek'
     BEGIN SELECT raise(ABORT, 'full'); END`,
  );
  await logEverything();
  expect(names(await getFoodHistory(db))).toEqual(["Egg"]);
  expect(names(basket().items)).toEqual(["Leek", "Bread"]);
  expect(basket().sheetVisible).toBe(true);
  expect(useToastStore.getState().current?.message).toMatch(/^Couldn't save/);
});

test("the preview ends with the day, also while the sheet was never open", () => {
  act(() => basket().setPreviewActive(true));
  expect(basket().previewActive).toBe(true);
  act(() => useUIStore.getState().prevDay());
  expect(basket().previewActive).toBe(false);

  act(() => {
    useUIStore.getState().setCurrentDate(todayISO());
    basket().setPreviewActive(true);
  });
  expect(basket().previewActive).toBe(true);
  act(() => jest.advanceTimersByTime(12 * 3_600_000 + 2000));
  expect(basket().previewActive).toBe(false);
});

test("a link to another screen closes it", async () => {
  renderRouter({ index: () => null, other: () => null });
  act(basket().openSheet);
  await act(async () => router.push("/other"));
  expect(basket().sheetVisible).toBe(false);
});
