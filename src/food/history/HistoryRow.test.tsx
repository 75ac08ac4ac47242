import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { getFoodHistory, upsertAutoMealEntry } from "@/db/tables/entries";
import { getFoodSuggestions } from "@/db/tables/foodSuggestions";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import type { EntryRow } from "@/records/rows.types";
import { HistoryRow } from "./HistoryRow";

/** Draws the newest entry, and gives what a screen reader can do with it. */
async function draw(db: Database) {
  const [entry] = await getFoodHistory(db);
  if (!entry) throw new Error("The entry is missing");
  render(<HistoryRow entry={entry} tag={undefined} readOnly={false} />, {
    wrapper: withDatabase(db),
  });
  const row = screen.getByRole("button", { name: new RegExp(`^${entry.food_name}`) });
  const actions: { name: string; label: string }[] = row.props.accessibilityActions;
  return { row, actions };
}

test.each<[EntryRow["source"], string[]]>([
  ["manual", ["Delete", "Add to simulation", "Edit"]],
  // Nobody has logged it.
  ["auto_buffer", ["Delete", "Add to simulation"]],
])("what can be done with an entry from %s", async (source, expected) => {
  const db = await openAppDatabase();
  await addEntry(db, { source });
  const { actions } = await draw(db);
  expect(actions.map(({ label }) => label)).toEqual(expected);
});

test("an automatic meal doesn't become a food by way of the basket", async () => {
  const db = await openAppDatabase();
  const macros = { kcal: 200, protein_g: 7.5, fat_g: 3.3, carbs_g: 35 };
  await upsertAutoMealEntry(db, { ...macros, date: "2024-03-05", food_name: "Snacks" });
  const { row, actions } = await draw(db);
  const actionName = actions.find(({ label }) => label === "Add to simulation")?.name;
  fireEvent(row, "accessibilityAction", { nativeEvent: { actionName } });
  for (let round = 0; round < 4; round++) await act(() => new Promise(setImmediate));

  const [item] = useSimulationBasketStore.getState().items;
  await act(() => useSimulationBasketStore.getState().logItem(db, item?.id ?? "", "2024-03-06"));
  expect(await getFoodHistory(db)).toMatchObject([{ date: "2024-03-06", kcal: 200 }, macros]);
  expect(await getFoodSuggestions(db, "snacks")).toEqual([]);
});
