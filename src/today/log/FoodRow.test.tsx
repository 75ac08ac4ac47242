import { act, fireEvent, render, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { getDayEntries } from "@/db/tables/entries";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import type { Database } from "@/platform/database/database.types";
import { useToastStore } from "@/ui/overlays/ToastHost";
import { FoodRow } from "./FoodRow";

const date = "2026-06-05";
let db: Database;

beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ["setImmediate"] });
  db = await openAppDatabase();
  await addEntry(db, { id: "egg", food_name: "Egg", date, quantity: 60, kcal: 90, pieces: 1 });
  const [entry] = await getDayEntries(db, date);
  if (!entry) throw new Error("There is no entry to show");
  const row = <FoodRow entry={entry} tag={undefined} date={date} hasDraft={false} />;
  render(row, { wrapper: withDatabase(db) });
});
afterEach(() => jest.useRealTimers());

/** As a screen reader does it. */
async function run(label: string) {
  const row = screen.getByRole("button", { name: /Egg/ });
  const offered: { name: string; label: string }[] = row.props.accessibilityActions;
  const actionName = offered.find((action) => action.label === label)?.name;
  if (!actionName) throw new Error(`The row doesn't offer "${label}"`);
  fireEvent(row, "accessibilityAction", { nativeEvent: { actionName } });
  for (let round = 0; round < 4; round++) await act(() => new Promise(setImmediate));
}

test("a food goes into the basket once, and out again", async () => {
  await run("Add to simulation");
  const { items } = useSimulationBasketStore.getState();
  expect(items).toMatchObject([{ food_name: "Egg", source_entry_id: "egg", kcal: 90 }]);
  await run("Remove from simulation");
  expect(useSimulationBasketStore.getState().items).toEqual([]);
});

test("a change that fails is told", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await run("One more piece");
  expect(await getDayEntries(db, date)).toMatchObject([{ pieces: 2, kcal: 180 }]);
  expect(useToastStore.getState().current).toBeNull();

  await db.exec("ALTER TABLE entries RENAME TO hidden");
  await run("One more piece");
  expect(useToastStore.getState().current?.message).toMatch(/^Couldn't save/);
});
